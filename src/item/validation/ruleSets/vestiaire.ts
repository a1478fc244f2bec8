/*
 * Checks a Vestiaire listing with a mostly fixed schema, in which the photo rule alone is built
 * from the listing under validation. That rule replaces the shared one, because the number of
 * photos and the seller's acceptance of the photo requirements are judged together.
 */
import {
  EMOJI_REGEX,
  MAX_DESCRIPTION_LENGTH,
  MIN_NUMBER_OF_IMAGES,
} from '#/model/marketplaces/constants/vestiaire'
import { categorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides } from '../commonRules'
import {
  always,
  fromContext,
  ifGiven,
  isUnanswered,
  list,
  required,
  requiredRecord,
  text,
  yesOrNo,
} from '../vocabulary'

/** Vestiaire always counts its own photos, and its category may name a minimum of its own. */
const images = fromContext<'vestiaire'>(({ listing }) => {
  // Both values may be absent. Acceptance must then fail, hence the strict comparison with true,
  // and the count falls back to the general minimum.
  const { myPhotosMeetRequirements, minImages } = listing?.marketplaceSpecifics?.extraInfo ?? {}

  // An empty list skips the acceptance test but fails the other two, so it reports the minimum and
  // the required field. Two photos with minImages 2 and no acceptance fail on acceptance alone. A
  // minImages of 0 is kept by the ?? operator, and then the last test is what still demands a
  // photo.
  return list('Photos')
    .test(ifGiven('Accept photos requirements is required', () => myPhotosMeetRequirements === true))
    .test(
      always(
        'Minimum images does not meet the requirements',
        (photos = []) => photos.length >= (minImages ?? MIN_NUMBER_OF_IMAGES),
      ),
    )
    .test(always('Item photos is a required field', (photos) => !isUnanswered(photos)))
})

/**
 * The images key has to follow the spread, or the shared photo rule would win.
 */
export const vestiaireSchema = requiredRecord({
  overrides: requiredRecord({
    ...commonOverrides,
    images,
    description: required(text('Description'))
      .max(MAX_DESCRIPTION_LENGTH)
      .test(
        ifGiven('Emojis and some symbols are restricted', (description) => !EMOJI_REGEX().test(description)),
      ),
    price: required(text('Listing Price')),
    sku: text('SKU'),
    condition: required(text('Condition')),
  }),
  marketplaceSpecifics: requiredRecord({
    draftId: text('Draft'),
    currency: required(text('Currency')),
    shipping: required(text('Shipping')),
    yearOfPurchase: text('Year of Purchase'),
    origin: text('Origin'),
    originDetails: text('Origin Details'),
    serialNumber: text('Serial Number'),
    packing: text('Packaging'),
    vintage: yesOrNo.label('Vintage'),
  }),
  categorySpecifics: categorySpecificsSchema,
})
