/*
 * Checks a Kidizen listing with rules that are fixed except for the return address, which depends
 * on what the listing already holds. Titles follow Kidizen's own limit, descriptions borrow
 * another marketplace's, and the brand may stay blank.
 */
import { MAX_DESCRIPTION_LENGTH, MAX_TITLE_LENGTH } from '#/model/marketplaces/limits'
import { categorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides } from '../commonRules'
import { fromContext, record, required, requiredIf, requiredRecord, text, yesOrNo } from '../vocabulary'

/** All of it, or nothing. */
const returnAddress = fromContext<'kidizen'>(({ listing }) => {
  const { fullName, address, city, state, zipcode } = listing?.marketplaceSpecifics?.returnAddress ?? {}
  // Any one filled part makes all five required: with only a city entered, the name, street
  // address, state and zip code are each reported. With all five blank, none is.
  const line = (label: string) => requiredIf(fullName || address || city || state || zipcode, text(label))

  return record({
    fullName: line('Full Name'),
    address: line('Address'),
    city: line('City'),
    state: line('State'),
    zipcode: line('Zip Code'),
  })
})

/**
 * The address schema is placed here unresolved and reads the listing from the context on its own,
 * so this record can be built once.
 */
export const kidizenSchema = requiredRecord({
  overrides: requiredRecord({
    ...commonOverrides,
    title: required(text('Title')).max(MAX_TITLE_LENGTH.kidizen),
    // Kidizen names no limit of its own.
    description: text('Description').max(MAX_DESCRIPTION_LENGTH.poshmark),
    brand: text('Brand'),
    condition: required(text('Condition')),
    price: required(text('Listing Price')),
  }),
  marketplaceSpecifics: requiredRecord({
    canBePurchasedAlone: yesOrNo,
    excludedFromDiscount: yesOrNo,
    returnAddress,
  }),
  categorySpecifics: categorySpecificsSchema,
})
