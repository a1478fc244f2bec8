/*
 * Checks each marketplace's percentage range just inside and outside its limits, and its longest
 * message.
 */
import { getOfferFormValuesSchema, validateOfferFormValues } from './offerFormValuesSchema'

it.each([
  ['ebay', 5, 80, 230],
  ['poshmark', 10, 80, undefined],
  ['mercari', 10, 80, undefined],
  ['depop', 5, 80, undefined],
  ['grailed', 10, 80, 250],
  ['vestiaire', 0, 30, undefined],
] as const)('%s takes %d to %d percent and a message of %s characters', (id, min, max, length) => {
  const takes = (values: object) => getOfferFormValuesSchema(id).isValidSync({ countryCode: 'US', ...values })
  // For vestiaire, whose minimum is 0, this also shows that '' is not read as 0.
  expect([min - 1, min, max, max + 1, '', 'abc'].filter((percentageOff) => takes({ percentageOff }))).toEqual(
    [min, max],
  )

  const message = 'x'.repeat(length ?? 1)
  const values = validateOfferFormValues(id, { countryCode: 'US', percentageOff: max, message })
  // Without a limit the marketplace has no message field, so the message is stripped, and a longer
  // one breaks no rule.
  expect(values.message).toBe(length && message)
  expect(takes({ percentageOff: max, message: `${message}x` })).toBe(!length)
})
