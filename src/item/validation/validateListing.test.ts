/*
 * Runs validateListing on listings that are complete except for a few edits and compares all the
 * failures with an expected list. Each listing starts from the initial form values, then takes a
 * common description, the marketplace's own entries and the edits of the case. Failures become
 * sorted strings of path and message, written in the tables with short prefixes that are spelled
 * out before comparing. Separate tests cover the general photos, an unknown marketplace and the
 * photo limit warning.
 */
import set from 'es-toolkit/compat/set'
import { ValidationError } from 'yup'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { StoredItem } from '#/model/item/Item'
import type { CategorySpecific } from '#/model/taxonomy/categorySpecifics'
import type { ListingValidationContext } from './ListingValidationContext'
import type { listingsSchema } from './listingsSchema'
import { getImgLimitMsg } from './photoMessages'
import { validateListing } from './validateListing'

/**
 * Taken from the schema table, so a marketplace added there fails type checking here until it has
 * both filled-in values and cases.
 */
type Checked = keyof typeof listingsSchema
/** Values by their paths in the listing, where "o." stands for overrides, "m." and "c." for the two kinds of specifics. */
type Edits = Record<string, unknown>

const RECORDS = { o: 'overrides', m: 'marketplaceSpecifics', c: 'categorySpecifics' }
/**
 * Replaces a lone letter at the very start, so o.title becomes overrides.title and a bare c
 * becomes categorySpecifics. The word boundary leaves longer words alone, and the anchor leaves
 * the message text alone when a whole failure is passed in.
 */
const spelledOut = (path: string) =>
  path.replace(/^[omc]\b/, (short) => RECORDS[short as keyof typeof RECORDS])

/**
 * Gives each photo its own id: photos(2) holds photo-0 and photo-1.
 */
const photos = (count: number) => Array.from({ length: count }, (_, n) => ({ id: `photo-${n}` }))

/**
 * Shared by the case that is too heavy and the one that is too bulky, which must report the same
 * failure.
 */
const OUTGROWN = 'm.shipping.carrierId: Shipping Label is too small for this package. Please choose it again'

/**
 * These values sit close to several limits, so changing one can break cases elsewhere. Three
 * photos are what Vinted asks for, six words clear Mercari's minimum of five, and 1 pound is the
 * most that Mercari label 1867 takes. The category id 7 is the prefix of the specifics, as in
 * c.7_size.
 */
const DESCRIBED: Edits = {
  'o.images': photos(3),
  'o.title': 'Red wool coat',
  'o.description': 'Worn twice, no marks at all',
  'o.brand': 'Attic',
  'o.primaryColor': 'Red',
  'o.condition': 'good',
  'o.price': '100',
  'o.categoryV2': { id: '7', path: ['7'] },
  'o.weight': { pounds: '1', ounces: '0' },
}

/** What a seller fills in on each form of a new item, beyond describing it. */
const FILLED_IN: Record<Checked, Edits> = {
  ebay: {
    'm.pricingFormatDetails.fixedPrice.buyItNowPrice': '100',
    'm.shipping': { location: '10001', method: 'Standard', type: 'Flat', handling: '1', cost: '5' },
    'm.shippingService': 'USPSParcel',
    'm.paypalEmail': 'attic@example.com',
    'm.acceptReturns': 'ReturnsNotAccepted',
  },
  poshmark: { 'm.originalPrice': '200' },
  mercari: {
    'm.shipping': { deliveryMethod: 'mercari_shipping', payerId: '1', carrierId: '1867' },
    'm.mercariLocalInformation': 'home',
  },
  facebook: { 'm.deliveryMethod': 'local_only', 'm.location.objectID': '1' },
  etsy: {
    'm.listingState': 'active',
    'm.renewalOption': 'auto',
    'm.shippingTemplateID': 4,
    'm.listingType': 'physical',
  },
  depop: {
    'm.shippingMethod': 'own',
    'm.nationalShippingCost': '0',
    'm.location': { id: '1', address: 'Greenwich', geoLng: 0, zipCode: '' },
  },
  grailed: { 'o.brands': ['Attic'], 'm.shippingForm': { address: 1, method: 'my_own' } },
  kidizen: {},
  shopify: { 'm.location': { id: '1' } },
  vestiaire: { 'm.shipping': '1', 'm.extraInfo.myPhotosMeetRequirements': true },
  vinted: {},
  whatnot: { 'm.pricing.details.buyItNow.price': '100' },
  sellwild: { 'o.dimensions': { length: '1', width: '1', height: '1' } },
}

/**
 * The order of the three layers matters: a later one overwrites an earlier one. An edit such as
 * m.shipping.carrierId changes one field inside the shipping object that the filled-in values have
 * just set.
 */
function itemWith(marketplaceID: Checked, edits: Edits) {
  const item = getInitFormValues()
  for (const [path, value] of [DESCRIBED, FILLED_IN[marketplaceID], edits].flatMap(Object.entries)) {
    // The clone keeps the shared tables intact. Without it, an edit of m.shipping.payerId would
    // write into the object held by FILLED_IN and leak into the cases that follow. set also
    // creates missing levels on the way, so a path may lead into an object that does not exist
    // yet.
    set(item.listings[marketplaceID], spelledOut(path), structuredClone(value))
  }
  return item
}

/**
 * Returns an empty list for a valid listing. The marketplace's own photos are checked unless the
 * given context says otherwise, because that context is spread last.
 */
function failuresOf(marketplaceID: string, item: StoredItem, context?: ListingValidationContext) {
  try {
    validateListing({ marketplaceID, item, context: { photosByMarketplace: true, ...context } })
    return []
  } catch (error) {
    // Other errors are passed on, so a crash inside a rule cannot pass for a validation failure.
    if (!ValidationError.isError(error)) throw error
    // Yup fills inner with the single failures when it does not stop at the first one. Sorting
    // makes the result independent of the order in which the rules ran.
    return error.inner.map(({ path, message }) => `${path}: ${message}`).sort()
  }
}

/**
 * By default this is a required field with one value and no real scale. The overrides are spread
 * last and replace whole properties, so a case that passes rules must state minValues again. An
 * empty scales object makes the size case expect a second failure, for the size type.
 */
const field = (id: string, more?: Partial<CategorySpecific>): CategorySpecific => ({
  id,
  display: id,
  rules: { minValues: 1 },
  scales: { na_scale: { id: 'na_scale', display: 'N/A Scale', options: {} } },
  ...more,
})

/**
 * Keys the fields by id, because rules look them up by name, as the Vinted rules do with color.
 */
const requiring = (...fields: CategorySpecific[]) => ({
  categorySpecifics: { required: Object.fromEntries(fields.map((each) => [each.id, each])) },
})

/**
 * The policy value is the text '5', while the eBay case selects it with the number 5, so that case
 * also covers matching across the two types. Its label marks the policy as calculated, and the
 * case then expects a valid weight.
 */
const withPolicies = {
  connectionExtras: {
    hasBusinessPolices: true,
    businessPolicies: { shipping: [{ value: '5', label: 'CALCULATED post' }] },
  },
}
/**
 * Called without arguments, it describes a shop that has no return policies, which expects another
 * message than a policy that is not in the list.
 */
const etsyPolicies = (...returnPolicies: { value: string }[]) => ({
  featureFlags: { isEtsyPoliciesEnabled: true },
  connectionExtras: { returnPolicies },
})

/**
 * The label is the name shown in the message and often differs from the last part of the path, as
 * with Item photos for o.images.
 */
const missing = (path: string, label: string) => `${path}: ${label} is a required field`
/**
 * An empty or missing quantity reports this and the required message, a quantity of 0 only this
 * one.
 */
const NO_QUANTITY = 'o.quantity: A minimum quantity of one is required to list'
/**
 * Written as a template literal because the message contains both kinds of quotes.
 */
const ETSY_CHARACTERS = `o.title: Title only allows letters, numbers and those characters (-_.@#+*!()/'"?;,) and the first letter must be alphabetical or a number`

/**
 * The expected failures use the short prefixes and may stand in any order, since both sides are
 * sorted. The context is needed just where a case depends on flags, shop data or category fields.
 */
type Case = [what: string, edits: Edits, failures: string[], context?: ListingValidationContext]

/**
 * Each case edits a listing that is otherwise complete, so the expected failures must come from
 * its edits and context. The list has to be exhaustive, because an additional failure breaks the
 * comparison. Several cases sit right on a limit: in Grailed's, 90% of 13 is 11.70, and as 13 *
 * 0.9 comes out slightly above 11.7 in floating point, it guards the exact boundary. With dots in
 * the category id, set nests the value under tops and tees, and the failure path has the same
 * form.
 */
const CASES: Record<Checked, Case[]> = {
  poshmark: [
    [
      'all failures at once',
      { 'o.quantity': '', 'o.title': null, 'o.categoryV2': null, 'o.images': undefined },
      [
        NO_QUANTITY,
        missing('o.quantity', 'Quantity'),
        missing('o.title', 'Title'),
        missing('o.categoryV2', 'Category'),
        'o.images: Images field must have at least 1 photo',
      ],
    ],
    ['no quantity at all', { 'o.quantity': undefined }, [NO_QUANTITY, missing('o.quantity', 'Quantity')]],
    ['no stock', { 'o.quantity': 0 }, [NO_QUANTITY]],
    ['a bad tag beyond the limit', { 'o.tags': 'y2k, boho-chic, y2k, old_school, wow!' }, []],
    [
      'bad tags',
      { 'o.tags': ['wow!', 'x'.repeat(26)] },
      [
        'o.tags: Poshmark only allows tags that contains letters, numbers, and dashes.',
        'o.tags: Poshmark character limit for Style tags is 25 Characters.',
      ],
    ],
    [
      'a field with scales',
      { c: undefined },
      [missing('c.7_size', 'size'), missing('c.7_size_scale', 'size Type')],
      requiring(field('size', { scales: {} })),
    ],
    [
      'too few of several values',
      { 'c.7_style': ['boho'] },
      ['c.7_style: style field must have at least 2 items'],
      requiring(field('style', { rules: { minValues: 2, maxValues: 3 } })),
    ],
    [
      'dots in the category',
      { 'o.categoryV2.id': 'tops.tees.long', 'c.tops.tees.long_size': 'M' },
      [missing('c.tops.tees.long_fit', 'fit')],
      requiring(field('size'), field('fit')),
    ],
  ],
  ebay: [
    [
      'a branch that needs a brand but no colour',
      { 'o.brand': '', 'o.primaryColor': '', 'o.categoryV2.path': ['220', '2536'] },
      [missing('o.brand', 'Brand')],
    ],
    [
      'an auction',
      { 'm.pricingFormat': 'Chinese', 'm.pricingFormatDetails': undefined },
      [
        missing('m.pricingFormatDetails.auction.duration', 'Duration'),
        missing('m.pricingFormatDetails.auction.startingPrice', 'Starting Price'),
      ],
    ],
    [
      'flat shipping without a cost',
      { 'm.shipping.cost': '' },
      [missing('m.shipping.cost', 'Shipping Cost')],
    ],
    ['free shipping', { 'm.shipping.cost': '', 'm.shipping.freeShipping': true }, []],
    [
      'local pickup',
      {
        'm.shipping': { location: '1', method: 'LocalPickup', type: 'Calculated' },
        'm.shippingService': '',
        'o.weight': null,
      },
      [],
    ],
    [
      'returns',
      { 'm.acceptReturns': 'ReturnsAccepted', 'm.returnWithin': 'Days_30' },
      [
        missing('m.returnPayedBy', 'Return Shipping Payer'),
        missing('m.returnRefundMethod', 'Return Refund Method'),
      ],
    ],
    [
      'a calculated policy',
      { 'm.shippingPolicyId': 5, 'm.paypalEmail': '', 'o.weight': { pounds: '0', ounces: '0.5' } },
      [
        'o.weight: Please enter a valid weight (pounds and ounces)',
        missing('m.paymentPolicyId', 'Payment Policy'),
        missing('m.returnsPolicyId', 'Return Policy'),
      ],
      withPolicies,
    ],
    [
      'no condition',
      { 'o.condition': '' },
      ['o.condition: Condition is required field', missing('c.7_condition', 'condition')],
      requiring(field('condition')),
    ],
    [
      'the condition among the specifics',
      { 'o.condition': '', 'c.7_condition': ['3000'] },
      [],
      requiring(field('condition')),
    ],
    [
      'two values for one',
      { 'c.7_Size (US)': ['8', '9'] },
      ['c.7_Size (US): Size (US) must have 1 items'],
      requiring(field('Size (US)')),
    ],
    [
      'fields that the form stores elsewhere',
      { 'c.7_Noπππ of Pages': '90', 'm.ISBN': '123' },
      [],
      requiring(field('No. of Pages'), field('ISBN')),
    ],
    ['no ISBN', {}, [missing('m.ISBN', 'ISBN')], requiring(field('ISBN'))],
  ],
  mercari: [
    [
      'a label that eats the price',
      { 'o.price': '5', 'm.shipping.payerId': 2, 'm.shipping.carrierId': '1583' },
      ['o.price: Listing Price must be more than the shipping cost and mercari listing fee'],
    ],
    ['the buyer paying that label', { 'o.price': '5' }, []],
    ['a package too heavy for its label', { 'o.weight.ounces': '1' }, [OUTGROWN]],
    ['one too bulky for it', { 'o.dimensions': { length: '12', width: '12', height: '13' } }, [OUTGROWN]],
    ['a label newer than the table', { 'o.weight.pounds': '9', 'm.shipping.carrierId': '2044' }, []],
    [
      'a label left over, and not sent',
      { 'o.weight.pounds': '9', 'm.shipping.deliveryMethod': 'ship_on_your_own' },
      [],
    ],
    ['too low a price', { 'o.price': '0.2' }, ['o.price: Listing Price cannot be less than 1']],
    ['too high a price', { 'o.price': '2000.01' }, ['o.price: Listing Price cannot exceed 2000']],
    ['no price', { 'o.price': '' }, [missing('o.price', 'Listing Price')]],
    [
      'four words',
      { 'o.description': 'one two  three four\nfive' },
      ['o.description: Description need to be at least 5 words'],
    ],
    ['an unbranded item', { 'o.brand': '', 'o.noBrand': true }, []],
    [
      'a low floor',
      { 'm.smartPricing': true, 'm.floorPrice': '8' },
      ['m.floorPrice: Floor Price needs to be more than $ 9'],
    ],
    [
      'a high floor',
      { 'm.smartPricing': true, 'm.floorPrice': '100' },
      ['m.floorPrice: Floor Price needs to be lower than the Listing Price'],
    ],
    [
      'no weight and no label',
      { 'o.weight': undefined, 'm.shipping.carrierId': '' },
      [
        missing('o.weight', 'Package Weight'),
        missing('m.shipping.carrierId', 'Shipping Label'),
        'm.shipping.carrierId: Package Weight is required to select a Shipping Label',
      ],
    ],
    [
      'a large package on its own',
      {
        'm.shipping': { deliveryMethod: 'ship_on_your_own', payerId: 1 },
        'o.weight': undefined,
        'o.dimensions': { length: '27', width: '27', height: '29' },
      },
      ['o.dimensions: You have reached Dimensions maximum packaging dimensions'],
    ],
    [
      'no shipping',
      { 'm.shipping': undefined },
      ['m.shipping.deliveryMethod: Delivery Method is a required field'],
    ],
  ],
  facebook: [
    [
      'no specifics',
      { m: undefined },
      [missing('m.deliveryMethod', 'Delivery Method'), missing('m.location.objectID', 'Location')],
    ],
    [
      'a prepaid label',
      {
        'm.deliveryMethod': 'shipping_only',
        'm.shippingOption': 'prepaid_label',
        'm.packageWeight': { POUND: 0, OUNCE: '0' },
      },
      [
        'm.packageWeight.POUND: Please enter a Pound',
        'm.packageWeight.OUNCE: Please enter an Ounce',
        missing('m.packageWeightLabel', 'Package Weight Label'),
        missing('m.carrier', 'Shipping Carrier'),
      ],
    ],
    [
      'a weight out of bounds',
      {
        'm.deliveryMethod': 'shipping_only',
        'm.packageWeight': { POUND: null, OUNCE: 16 },
        'm.packageWeightSetup': [{ value: 'OUNCE', label: 'oz', min: 0, max: 15 }],
      },
      ['m.packageWeight.OUNCE: Oz must be less than or equal to 15'],
    ],
    [
      'an own label and offers',
      {
        'm.deliveryMethod': 'shipping_only',
        'm.shippingOption': 'own_label',
        'm.packageWeight': {},
        'm.allowOffers': true,
      },
      [missing('m.shippingRate', 'Shipping Rate'), missing('m.minimumPrice', 'Minimum Price')],
    ],
    ['offers from half the price', { 'm.allowOffers': true, 'm.minimumPrice': '50' }, []],
    [
      'offers from less',
      { 'm.allowOffers': true, 'm.minimumPrice': '49' },
      ["m.minimumPrice: Minimum Price can't be less than 50% of the price"],
    ],
    [
      'offers above the price',
      { 'm.allowOffers': true, 'm.minimumPrice': '101' },
      ["m.minimumPrice: Minimum Price can't be greater than the price"],
    ],
  ],
  etsy: [
    ['a title just within the rules', { 'o.title': 'NEW NWT LOT: hat & scarf' }, []],
    [
      'a title beyond them',
      { 'o.title': 'NEW & NWT & LOT XL' },
      ['o.title: Title only allows a maximum of 3 capitalized words', ETSY_CHARACTERS],
    ],
    ['a leading zero', { 'o.title': '0 marks' }, [ETSY_CHARACTERS]],
    [
      'a wide package and a long tag',
      { 'o.dimensions': { length: '9', width: '12' }, 'm.tags': ['x'.repeat(21)] },
      ['o.dimensions: Length should be the largest dimension', 'm.tags: Each tag only allows 20 letters'],
    ],
    [
      'a shop without policies',
      { 'm.returnPolicyID': 3 },
      ['m.returnPolicyID: Etsy now requires return policies when listing items'],
      etsyPolicies(),
    ],
    [
      'a policy that is gone',
      { 'm.returnPolicyID': 3 },
      [missing('m.returnPolicyID', 'Policies')],
      etsyPolicies({ value: '4' }),
    ],
    ['a policy of the shop', { 'm.returnPolicyID': 4 }, [], etsyPolicies({ value: '4' })],
    [
      'personalization',
      { 'm.isPersonalizable': true, 'm.personalizationCharCountMax': 0 },
      [
        missing('m.personalizationInstructions', 'Instruction for Buyers'),
        'm.personalizationCharCountMax: The limit must be between 1 and 1024',
      ],
    ],
  ],
  depop: [
    [
      'a hashtag',
      { 'o.description': 'Coat #_wool' },
      ['o.description: Please use the tags in the field below'],
    ],
    [
      'dear shipping',
      { 'o.description': 'Coat # 1', 'm.nationalShippingCost': '120' },
      ['m.nationalShippingCost: Depop policies do not allow Shipping Prices greater than $100.00'],
    ],
    [
      'a carrier',
      {
        'm.shippingMethod': 'USPS',
        'm.nationalShippingCost': '120',
        'm.shippingMethods': [{ shipFromAddressId: 1 }],
      },
      [missing('m.shippingMethods[0].parcelSizeId', 'Parcel Size')],
    ],
    [
      'a carrier without a parcel',
      { 'm.shippingMethod': 'USPS' },
      [missing('m.shippingMethods', 'Shipping Methods')],
    ],
    [
      'half a location',
      { 'm.location.address': '' },
      ['m.location.id: Missing or invalid location, please try typing in the full address'],
    ],
  ],
  grailed: [
    [
      'the blank copy of an unknown brand',
      { 'o.brands': [''] },
      [missing('o.brands', 'Brand'), 'o.brands: Brand field must have at least 1 items'],
    ],
    [
      'a tag of two words',
      { 'm.hashtags': ['red coat'] },
      ['m.hashtags: Grailed only allows one word per tag'],
    ],
    ['a minimum under 90%', { 'm.hashtags': [' red '], 'm.smart_price': true, 'm.minimum_price': '89' }, []],
    [
      'a minimum of exactly 90%',
      { 'o.price': '13', 'm.smart_price': true, 'm.minimum_price': '11.70' },
      ['m.minimum_price: The Minimum Price must be at least 10% lower than the sale price'],
    ],
    [
      'a label without a size',
      { 'm.shippingForm.method': 'grailed_label' },
      [missing('m.shippingForm.label', 'Package Size')],
    ],
    [
      'the newer shipping form',
      { 'm.shippingForm.method': '' },
      [],
      { featureFlags: { isGrailedShippingV2Enabled: true } },
    ],
    [
      'a measured category',
      { 'o.categoryV2.path': ['womenswear', 'womens_tops'], 'm.measurementType': '' },
      [missing('m.measurementType', 'Measure')],
    ],
  ],
  kidizen: [
    [
      'part of a return address',
      { 'm.returnAddress': { city: 'Ely', state: 'MN', address: '1 Main St' } },
      [missing('m.returnAddress.fullName', 'Full Name'), missing('m.returnAddress.zipcode', 'Zip Code')],
    ],
  ],
  shopify: [['no location', { 'm.location': undefined }, [missing('m.location', 'Location')]]],
  vestiaire: [
    [
      'no photo',
      { 'o.images': [] },
      ['o.images: Minimum images does not meet the requirements', missing('o.images', 'Item photos')],
    ],
    [
      "the category's own minimum, not accepted",
      { 'o.images': photos(2), 'm.extraInfo': { minImages: 2 } },
      ['o.images: Accept photos requirements is required'],
    ],
    ['an emoji', { 'o.description': 'Coat 🧥' }, ['o.description: Emojis and some symbols are restricted']],
    ['an accent', { 'o.description': 'Bouclé, was $300' }, []],
  ],
  vinted: [
    ['two photos', { 'o.images': photos(2) }, ['o.images: Images field must have at least 3 photos']],
    [
      'a required colour',
      { 'o.primaryColor': '', 'o.brand': '' },
      [missing('o.primaryColor', 'Primary Colour')],
      requiring(field('color')),
    ],
    [
      'one colour twice',
      { 'o.secondaryColor': 'Red' },
      ['o.secondaryColor: Secondary colour must be deferent from primary primary'],
    ],
  ],
  whatnot: [
    [
      'no pricing and no weight',
      { 'm.pricing': undefined, 'o.weight': undefined },
      [
        'm.pricing.details.buyItNow.price: Price must be greater than 0',
        missing('o.weight', 'Package Weight'),
      ],
    ],
    [
      'an auction',
      { 'm.pricing': { format: 'auction' } },
      [
        'm.pricing.details.auction.endTime: End Time is a required field',
        'm.pricing.details.auction.startingPrice: Starting Price must be greater than 0',
      ],
    ],
  ],
  sellwild: [
    [
      'a flat package',
      { 'o.dimensions': { length: '1', height: '0' } },
      [missing('o.dimensions.width', 'Width'), 'o.dimensions.height: Height must be greater than 0'],
    ],
  ],
}

// Object.keys returns plain strings, so the cast restores the marketplace names needed to index
// the tables.
describe.each(Object.keys(CASES) as Checked[])('%s', (marketplaceID) => {
  // The unedited listing comes first and must pass. If it fails, the other cases of that
  // marketplace will probably fail too, so look there first.
  const cases: Case[] = [['a complete listing', {}, []], ...CASES[marketplaceID]]

  for (const [what, edits, failures, context] of cases) {
    test(what, () => {
      const item = itemWith(marketplaceID, edits)

      // For Mercari, o.price becomes listings.mercari.overrides.price. Sorting follows the
      // spelling out, so that both sides are ordered by the same full strings.
      expect(failuresOf(marketplaceID, item, context)).toEqual(
        failures.map((failure) => `listings.${marketplaceID}.${spelledOut(failure)}`).sort(),
      )
      // Validation must leave the item untouched, although schemas with defaults produce changed
      // values. The comparison is with a second item built from the same edits, which requires the
      // initial form values to be equal on each call.
      expect(item).toEqual(itemWith(marketplaceID, edits))
    })
  }

  // Schemas built from the context read the listing before any rule has run, so they have to cope
  // with its absence.
  test('a missing listing is a failure, not a crash', () => {
    const path = `listings.${marketplaceID}`
    // The listing itself carries no label, so the message repeats its path.
    expect(failuresOf(marketplaceID, { listings: {} })).toEqual([missing(path, path)])
  })
})

test("the general photos count unless the marketplace's own are asked for", () => {
  // The Vinted photos are emptied on purpose: if they were still checked, a second failure would
  // appear.
  const item = itemWith('vinted', { 'o.images': [] })

  // The minimum here is the general one photo and not Vinted's three, and the failure is reported
  // under generalDetails.
  expect(failuresOf('vinted', item, { photosByMarketplace: false })).toEqual([
    'generalDetails.images: Images field must have at least 1 photo',
  ])
})

test('a marketplace without rules is refused', () => {
  // failuresOf passes this error on because it is not a ValidationError; as one, it would be
  // returned in a list and toThrow would fail.
  expect(() => failuresOf('tradesy', getInitFormValues())).toThrow(
    "This marketplace tradesy doesn't a validation schema",
  )
})

// The first two rows lie on either side of Grailed's limit: 25 photos are still fine and the 26th
// brings the warning. The last row has a marketplace that gives no warning at 30.
test.each([
  [26, 'grailed', 'On Grailed the maximum number of images is 25. Only the first 25 images will be used'],
  [25, 'grailed', ''],
  [30, 'sellhound', ''],
])('%d photos on %s warn "%s"', (count, marketplaceID, warning) => {
  // An empty string means that there is nothing to warn about.
  expect(getImgLimitMsg(count, marketplaceID)).toBe(warning)
})
