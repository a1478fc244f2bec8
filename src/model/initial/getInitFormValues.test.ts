/*
 * Checks that new items are built from fresh objects, so that changing one cannot alter another.
 */
import { getInitFormValues } from './getInitFormValues'

/**
 * Lists a repeated reference twice, which the Set then exposes.
 */
function objectsIn(value: unknown): object[] {
  return typeof value === 'object' && value !== null
    ? [value, ...Object.values(value).flatMap(objectsIn)]
    : []
}

it('shares no record or list within a new item, nor with another', () => {
  const objects = objectsIn([getInitFormValues(), getInitFormValues()])
  expect(new Set(objects).size).toBe(objects.length)
})
