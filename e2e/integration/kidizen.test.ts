/*
 * Runs the Kidizen handler against a simulated site and checks what reaches that site, which error
 * the caller gets, and whom the profile page names as the seller. Each connectToSite call yields
 * an account with the functions that act on it: item fills in a listing from partial values, list
 * sends it, and account shows what the site holds afterwards. Failures go through failureOf, so a
 * test can compare the message and then check that the site was left as it was.
 */
import { errorMessagesDict as messages } from '#/core/errors/errorMessagesDict'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { Listing } from '#/model/item/Listing'
import { brandByNumber } from '../../backend/catalogue/brands'
import { categoryAt } from '../../backend/catalogue/categories'
import { connectToSite, failureOf } from './support/connectToSite'

const shoes = categoryAt('Women > Shoes > Boots', 'kidizen')
/**
 * The key is built from the category id, so the value belongs to this one category. The part after
 * the colon is what the site gets: 'size:7.5' becomes the form field item[variants][7.5].
 */
const SIZE = { [`${shoes.id}_size`]: 'size:7.5' }
const GENDER = { [`${shoes.id}_gender`]: 'gender:girl' }
const ADDRESS = {
  fullName: 'Ada Moss',
  address: '12 Alder St',
  city: 'Portland',
  state: 'OR',
  zipcode: '97214',
}

test("the site's own form is posted, with the first ten photos", async () => {
  const { item, list, account } = await connectToSite('kidizen')
  const overrides = {
    categoryV2: shoes,
    title: 'Boots',
    description: 'Worn once',
    brand: brandByNumber('Alder & Finch'),
    condition: 't_poor',
    weight: { pounds: '2', ounces: '3' },
  }
  const marketplaceSpecifics = { canBePurchasedAlone: true, returnAddress: ADDRESS }
  // Twelve photos are asked for so that the limit of ten has something to cut off.
  await list(item({ overrides, marketplaceSpecifics, categorySpecifics: { ...SIZE, ...GENDER } }, 12))

  const [listing] = await account.listings()
  // The id holds both category levels joined by '&', while the site takes them as two separate
  // fields.
  const [category, subcategory] = shoes.id.split('&')
  expect(listing?.photos).toHaveLength(10)
  // The whole form is compared, so an extra field fails as surely as a missing one. The weight
  // goes out in ounces, 2 × 16 + 3 = 35, and canBePurchasedAlone: true goes out as '0'. The price
  // is not set above and comes from what item fills in.
  expect(listing?.sent).toEqual({
    'item[title]': 'Boots',
    'item[category_id]': category,
    'item[subcategory_id]': subcategory,
    'item[gender]': 'girl',
    'item[brand_id]': overrides.brand,
    'item[variants][7.5]': '1',
    'item[condition]': '5',
    'item[description]': 'Worn once',
    'item[estimated_weight_oz]': '35',
    'item[list_price]': '38',
    'item[can_be_purchased_alone]': '0',
    'item[excluded_from_discount]': '0',
    'item[return_address][full_name]': 'Ada Moss',
    'item[return_address][address]': '12 Alder St',
    'item[return_address][city]': 'Portland',
    'item[return_address][state]': 'OR',
    'item[return_address][zipcode]': '97214',
    utf8: '✓',
  })
})

test('a part of the weight that is no number counts as 0, and half an address as none', async () => {
  const { item, list, account } = await connectToSite('kidizen')
  // The blank pounds add nothing to the 9 ounces. The address lacks only its city, yet none of its
  // other parts may be sent.
  await list(
    item({
      overrides: { weight: { pounds: ' ', ounces: '9' } },
      marketplaceSpecifics: { returnAddress: { ...ADDRESS, city: '' } },
    }),
  )
  expect(await account.listings()).toMatchObject([{ details: { Weight: '9 oz', 'Returns to': '' } }])
})

// Each row supplies what the row before it lacked, so the field named in the message moves from
// category to size to gender.
test.each<[string, Partial<Listing<'kidizen'>>]>([
  ['Category', { overrides: { categoryV2: { ...shoes, id: '' } } }],
  ['Size', { overrides: { categoryV2: shoes }, categorySpecifics: {} }],
  ['Gender', { overrides: { categoryV2: shoes }, categorySpecifics: SIZE }],
])('without a %s nothing is sent', async (field, listing) => {
  const { item, list, sent } = await connectToSite('kidizen')
  // Connecting has already sent requests. The array is emptied in place because the connection
  // keeps recording into this same one.
  sent.length = 0
  const { message } = await failureOf(list(item(listing)))
  expect([message, sent]).toEqual([
    `The item you were trying to list is invalid: ${field} is a required field`,
    [],
  ])
})

test('a form that is sent back gives its errors', async () => {
  const { item, list, account } = await connectToSite('kidizen')
  // Both values sit just outside their limits, 256 characters against 255 and 0.5 against 1, and
  // both errors must come back in one message.
  const { message } = await failureOf(list(item({ overrides: { price: '0.5', title: 'x'.repeat(256) } })))
  expect(message).toBe('Title must be at most 255 characters; Price must be greater than or equal to 1')
  expect(await account.listings()).toEqual([])
})

test('a listing that is unknown, of another shop or locked is not delisted', async () => {
  const other = await connectToSite('kidizen')
  const foreign = await other.list()
  // The first connection's mocks have to go before the second one sets up its own.
  jest.restoreAllMocks()
  const { list, delist, account, liveListings } = await connectToSite('kidizen')
  const own = await list()
  await account.refuse({ kind: 'validationError' })

  // Another shop's listing gives the same message as an unknown one; the refusal set above shows
  // only for the seller's own listing.
  for (const [listedID, message] of [
    ['404', messages.delist.itemNotFound],
    [foreign.listedID, messages.delist.itemNotFound],
    [own.listedID, messages.kidizen.unauthorized],
  ] as const)
    expect((await failureOf(delist(listedID))).message).toBe(message)
  // One listing in each shop is still live, which makes two.
  expect([...(await liveListings()), ...(await other.liveListings())]).toHaveLength(2)
})

describe('the profile page', () => {
  const TOKEN = '<meta name="csrf-token" content="token">'
  // The arguments hold padding, brackets, a comma inside a name and both kinds of quotes, so
  // splitting at commas or stopping at the first ')' would cut the name short.
  const IDENTIFY = `<script>KidAnalytics.identify(" 7 ", "Ada (and Bo), twins", 'ada@example.com', 3)</script>`

  async function readPage(page: string) {
    const { handler, connection, answerNext } = await connectToSite('kidizen')
    answerNext(new Response(page))
    return handler.getUser({ ...connection, countryCode: 'US' })
  }

  test.each([
    ['', { id: '7', username: 'Ada (and Bo), twins' }],
    ['<a href="/users/8">Shop</a><p data-test-profile-name>A &amp; B</p>', { id: '8', username: 'A & B' }],
  ])('names the seller, by its own markup before its script: %s', async (markup, user) => {
    expect(await readPage(TOKEN + IDENTIFY + markup)).toEqual({
      user: { ...user, email: 'ada@example.com' },
      extras: { csrf: 'token' },
    })
  })

  // Both pages give the same message, but only the second gives the error type for a seller who is
  // not logged in. Its unclosed call is followed by 10,000 white space characters, which a pattern
  // that backtracks over them would be slow to give up on.
  test.each([
    ['without a token', IDENTIFY, false],
    ['whose call never ends', `${TOKEN}<script>KidAnalytics.identify(${' \n'.repeat(5000)}</script>`, true],
  ])('%s is a failure', async (_, page, isLoggedOut) => {
    const { error, message } = await failureOf(readPage(page))
    expect([message, error instanceof MarketplaceUserNotLoggedInError]).toEqual([
      messages.errors.userLoggedOut,
      isLoggedOut,
    ])
  })
})
