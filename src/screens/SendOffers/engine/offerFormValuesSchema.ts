/*
 * Decides which offer values each marketplace accepts. A common schema covers the percentage, the
 * country and the price basis, and each marketplace's own rules replace or extend its fields.
 * validateOfferFormValues applies the result, for instance before defaults are saved.
 */
import { type ObjectShape, object, string } from 'yup'
import { numberSchema, stringSchema } from '#/core/forms/schemas'
import { commonCountryCodesSchema } from '#/marketplaces/countries/countrySchemas'
import type { OfferFormValues } from '#/marketplaces/offers/TralixOffer'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { PERCENTAGE_Off_VALUES } from '#/model/offerPrice'

export const offerPriceBasedOnOptions = [
  { label: 'Marketplace price', value: 'marketplacePrice' },
  { label: 'Tralix price', value: 'tralixPrice' },
] as const

const createPercentageOffSchema = (min: number, max: number = PERCENTAGE_Off_VALUES.max) => ({
  percentageOff: numberSchema.min(min).max(max).required().label('Offer'),
})

/**
 * The default turns a missing message into '' instead of undefined.
 */
const createMessageSchema = (max: number) => ({ message: stringSchema.max(max).default('').label('Message') })

const commonOffersFormValuesSchema = object({
  ...createPercentageOffSchema(PERCENTAGE_Off_VALUES.min),
  countryCode: commonCountryCodesSchema.required().label('Country Code'),
  offerPriceBasedOn: string()
    .oneOf(
      offerPriceBasedOnOptions.map(({ value }) => value),
      'Please choose the price that the offer is based on',
    )
    .default('tralixPrice'),
})

/**
 * `shape` returns a new schema and leaves the common one as it is. A field of the same name is
 * replaced whole, so ebay's minimum of 5 takes the place of the common minimum instead of being
 * checked beside it.
 */
const withOwnRules = (rules: ObjectShape) => commonOffersFormValuesSchema.shape(rules)

/**
 * `satisfies` makes a marketplace without an entry a type error, while each schema keeps its own
 * type.
 */
const SCHEMAS = {
  ebay: withOwnRules({ ...createPercentageOffSchema(5), ...createMessageSchema(230) }),
  poshmark: withOwnRules({ discountShipping: stringSchema.label('Discount shipping') }),
  mercari: withOwnRules({}),
  depop: withOwnRules(createPercentageOffSchema(5)),
  grailed: withOwnRules(createMessageSchema(250)),
  vestiaire: withOwnRules(createPercentageOffSchema(0, 30)),
} satisfies Record<OfferMarketplace, unknown>

export const getOfferFormValuesSchema = (marketplaceId: OfferMarketplace) => SCHEMAS[marketplaceId]

/** The values without what the marketplace does not know. It throws at the first rule that they break. */
export function validateOfferFormValues(marketplaceId: OfferMarketplace, values: unknown): OfferFormValues {
  // The result is the cast values, not the input: for mercari a message is dropped, and for ebay a
  // missing one becomes ''.
  return SCHEMAS[marketplaceId].validateSync(values, { stripUnknown: true }) as OfferFormValues
}
