/*
 * Checks the listing body that toListItem builds from stored form values. Each row names a case,
 * gives the stored parts that differ from the initial form, and lists the body fields it cares
 * about. bodyOf merges those parts into an item and returns the body as JSON would carry it.
 */
import { merge } from 'es-toolkit'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'
import { toListItem } from './listing'

/**
 * The dot in this identifier makes its answers nest, as in { tops: { polos_size } }, while the
 * skirts keep a flat key.
 */
const POLOS = { id: 'tops.polos', path: ['menswear', 'tops', 'tops.polos'] }
const SKIRTS = { id: 'skirts&skorts', path: ['womenswear', 'womens_bottoms', 'skirts&skorts'] }

/** As it goes over the wire. */
function bodyOf({ general = {}, overrides = {}, specifics = {}, answers = {} }) {
  const grailed = {
    overrides: { categoryV2: POLOS, ...overrides },
    marketplaceSpecifics: specifics,
    categorySpecifics: answers,
  }
  const item = merge(getInitFormValues(), { generalDetails: general, listings: { grailed } }) as Item
  // The round trip through JSON drops keys whose value is undefined, so the rows see what is
  // really sent.
  return JSON.parse(JSON.stringify(toListItem(item, [])))
}

/**
 * Expected measurements as pairs of type id and inches, in the order in which they must appear.
 */
const inches = (...pairs: [id: number, inches: number][]) => ({
  measurements: pairs.map(([measurement_type_id, inches]) => ({ measurement_type_id, inches })),
})

// In the centimetre row, 100 / 2.54 gives 39.3701 and "50 cm" gives 19.685; the length of 0 and
// the text "wide" are left out. In the price row, 49.6 is rounded to 50.
test.each<[string, Parameters<typeof bodyOf>[0], Record<string, unknown>]>([
  [
    'menswear, under an identifier with a dot',
    {
      answers: { tops: { polos_size: '7.5', polos_external_id: 'e1' } },
      overrides: { primaryColor: 't_Blue' },
    },
    {
      size: '7.5',
      exact_size: undefined,
      traits: [
        { name: 'color', value: 'Blue' },
        { name: 'external_id', value: 'e1' },
      ],
    },
  ],
  [
    'womenswear',
    { overrides: { categoryV2: SKIRTS }, answers: { 'skirts&skorts_size': 'M' } },
    { size: null, exact_size: 'M' },
  ],
  [
    'general values that show through',
    { general: { price: '49.6', condition: 't_newWithTagsBox' } },
    { price: '50', condition: 'is_new', size: '', designers: [], return_address_id: 0 },
  ],
  [
    'a blank among the brands',
    { overrides: { brands: ['', '12'] } },
    { designers: [{ id: '12', name: '' }] },
  ],
  ['a single brand', { overrides: { brands: [], brand: '7' } }, { designers: [{ id: '7', name: '' }] }],
  [
    'tags of several words',
    { specifics: { hashtags: ['red  coat', 'coat'] } },
    { hashtags: ['red', 'coat'] },
  ],
  ['too many words', { specifics: { hashtags: ['a b c d e f g h i j k'] } }, { hashtags: [...'abcdefghij'] }],
  ['a minimum without smart pricing', { specifics: { minimum_price: '30' } }, { minimum_price: '' }],
  [
    'own shipping after a label was chosen',
    {
      specifics: {
        shippingForm: { method: 'my_own', label: 'small', signatureConfirmation: true, address: 'x' },
      },
    },
    { shipping_label: { free_shipping: false }, return_address_id: null },
  ],
  [
    'centimetres, also with their unit',
    {
      specifics: { measurements: { hem: '100', chest: '50 cm', length: 0, shoulders: 'wide', waist: '80' } },
    },
    inches([1, 19.685], [5, 39.3701]),
  ],
  [
    'inches with a comma, in the order of the category',
    {
      overrides: { categoryV2: SKIRTS },
      specifics: { measurementType: 'in', measurements: { waist: '20,5', inseam_length: '30' } },
    },
    inches([24, 30], [22, 20.5]),
  ],
])('the listing of %s', (_, stored, expected) => {
  const body = bodyOf(stored)
  // Only the keys that a row names are compared. An expected undefined also matches a key that is
  // absent, as exact_size is for menswear.
  expect(Object.fromEntries(Object.keys(expected).map((key) => [key, body[key]]))).toEqual(expected)
})
