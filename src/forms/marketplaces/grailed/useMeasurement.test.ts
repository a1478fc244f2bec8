/*
 * Walks one form through a cleared category, another of the same kind, one of a different kind and
 * a reset, checking the stored measurements along the way. Each step starts from the state the
 * last one left, so their order matters.
 */
import { act } from '@testing-library/react-native'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { MEASUREMENTS, useMeasurement } from './useMeasurement'

const category = (root: string, leaf: string) => ({
  id: leaf,
  path: ['menswear', root, leaf],
  displayName: leaf,
  displayPath: ['Menswear', root, leaf],
  isLeaf: true,
})

test('only a change of kind sets the stored measurements to 0', async () => {
  const measurements = { chest: '50', length: '70' }
  const grailed = {
    overrides: { categoryV2: category('tops', 'polos') },
    marketplaceSpecifics: { measurements },
  }
  const { form, result } = await renderInForm(useMeasurement, { listings: { grailed } })
  const choose = (next: object | null) =>
    act(() => form.setValue('listings.grailed.overrides.categoryV2', next))

  await choose(null)
  expect(result.current.active).toBe(false)
  // The kind goes from tops to none and back to tops, so 50 and 70 survive.
  await choose(category('tops', 'hoodies'))
  expect(form.getValues(MEASUREMENTS)).toEqual(measurements)

  // The keys stay and only their values turn to 0.
  await choose(category('bottoms', 'chinos'))
  expect(form.getValues(MEASUREMENTS)).toEqual({ chest: 0, length: 0 })
  expect(result.current.fields).toHaveLength(6)

  const savedElsewhere = {
    overrides: { categoryV2: category('tops', 'polos') },
    marketplaceSpecifics: { measurements: { chest: '52' } },
  }
  // The kind changes here too, from bottoms to tops, but the values now equal the form's defaults,
  // so 52 is kept.
  await act(() => form.reset({ listings: { grailed: savedElsewhere } }))
  expect(form.getValues(MEASUREMENTS)).toEqual({ chest: '52' })
})
