/*
 * Checks how the schemas read raw form input and which message a refusal gives.
 */
import { booleanSchema, numberSchema, stringSchema } from './schemas'

test.each([
  [stringSchema, null, undefined],
  [numberSchema, ' 12 ', 12],
  [numberSchema, '12abc', undefined],
  [numberSchema, '', undefined],
  [numberSchema, null, undefined],
  [booleanSchema, '', false],
  [booleanSchema, 'TRUE', true],
])('case %#: an optional field accepts what forms and old items hold', (schema, input, value) => {
  expect(schema.validateSync(input)).toBe(value)
})

// 'abc' becomes a missing number, so the required message appears instead of a type error. 'yes'
// cannot be read as a boolean, so typeError words the refusal with the label.
test('a refusal speaks of the field, not of types', () => {
  expect(() => numberSchema.required('Enter a price').validateSync('abc')).toThrow('Enter a price')
  expect(() => booleanSchema.label('Accept offers').validateSync('yes')).toThrow(
    'Accept offers has an invalid value: "yes"',
  )
})
