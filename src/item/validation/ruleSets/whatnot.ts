/*
 * Checks a Whatnot listing, with overrides and marketplace specifics built separately from the
 * listing under validation. The package weight is judged as pounds and ounces together, and the
 * sales format selects which price fields are checked. Both parts meet in the exported schema.
 */
import { number as plainNumber } from 'yup'
import { isNumber, toNumber } from '#/core/numbers/toNumber'
import {
  hazardousMaterialValues,
  MAX_DESCRIPTION_LENGTH,
  MAX_TITLE_LENGTH,
  salesFormatOptions,
} from '#/model/marketplaces/constants/whatnot'
import { commonOverrides, greaterThanZeroMessage } from '../commonRules'
import {
  anything,
  failsIf,
  fromContext,
  ifGiven,
  record,
  required,
  requiredRecord,
  text,
} from '../vocabulary'

const whatnotOverridesSchema = fromContext<'whatnot'>(({ listing }) => {
  const weight = listing?.overrides?.weight
  // A missing part falls back to 0, so a listing without any weight fails like one of 0 pounds and
  // 0 ounces, and one part above 0 is enough.
  const weighsNothing = toNumber(weight?.pounds, 0) === 0 && toNumber(weight?.ounces, 0) === 0

  return requiredRecord({
    ...commonOverrides,
    title: required(text('Title')).max(MAX_TITLE_LENGTH),
    description: required(text('Description')).max(MAX_DESCRIPTION_LENGTH),
    sku: text('SKU'),
    weight: anything.test(failsIf(weighsNothing, 'Package Weight is a required field')),
  })
})

/**
 * The default '0' turns a missing price into one that fails the greater-than-zero test, so the
 * seller sees that message and not the required one.
 */
const price = (label: string) =>
  required(text(label).default('0')).test(
    ifGiven(greaterThanZeroMessage, (amount) => !isNumber(amount) || Number(amount) > 0),
  )

const buyItNow = record({ price: price('Price') })

/**
 * The minimum of 1 is what rejects the default 0, which required() alone would accept as a number.
 */
const auction = record({
  // A listing without an end time holds 0.
  endTime: plainNumber().label('End Time').default(0).required().min(1, 'End Time is a required field'),
  startingPrice: price('Starting Price'),
})

/**
 * The details follow the stored format, so prices left over from the other format are not checked.
 * A missing format takes the buyItNow branch, in step with the default of the format field.
 */
const whatnotMarketplaceSpecificsSchema = fromContext<'whatnot'>(({ listing }) =>
  requiredRecord({
    hazardousMaterial: anything.label('Hazmat in this Listing').required().oneOf(hazardousMaterialValues),
    pricing: record({
      format: anything
        .label('Sales Format')
        .oneOf(salesFormatOptions.map(({ value }) => value))
        .default('buyItNow'),
      details: record(
        listing?.marketplaceSpecifics?.pricing?.format === 'auction' ? { auction } : { buyItNow },
      ),
    }),
  }),
)

export const whatnotSchema = requiredRecord({
  overrides: whatnotOverridesSchema,
  marketplaceSpecifics: whatnotMarketplaceSpecificsSchema,
})
