/*
 * Checks the editors for categories, brands, sizes and marketplace-specific fields, from what the
 * seller picks to what is stored. The first test creates a real item and reads its document; the
 * others work mainly on the `/kit/fields` page, whose `stored-values` element prints the form's
 * values as JSON for `stored` to parse. Expected category ids come from the back end's own
 * catalogue through `categoryAt`. Faults and held requests bring about failures and late answers,
 * and comparing `stored` before and after shows that these leave the form alone.
 */
import type { Page } from '@playwright/test'
import type { StoredItem } from '#/model/item/Item'
import { brandByNumber } from '../backend/catalogue/brands'
import { categoryAt } from '../backend/catalogue/categories'
import { expectAccessible } from './support/accessibility'
import { leaf, pickCategory } from './support/categories'
import { connectByLogin, openConnections } from './support/connect'
import { openNewItem } from './support/editor'
import { chooseOption, done, fieldRow, fillField, nextField, option } from './support/fields'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

/**
 * Without `exact`, a name matches as a substring in any case, so 'Men' would also find 'Women'.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const stored = async (page: Page) => JSON.parse(await page.getByTestId('stored-values').innerText())
const showFieldsOf = (page: Page, marketplace: string) =>
  page.getByRole('radio', { name: marketplace }).click()

/**
 * Gives back the seller because faults and the request log are kept per seller.
 */
async function openFields(page: Page, backend: Backend, countryCode: 'US' | 'UK' = 'US') {
  const seller = await signInNewSeller(page, backend, { countryCode })
  await page.goto('/kit/fields')
  return seller
}

/** Holds back the answers to the requests that match, until the result is called. */
async function holdAnswers(page: Page, matches: (url: URL) => boolean) {
  // Two signals run in opposite directions: `asked` tells the test that a matching request has
  // left the page, and `released` tells the route handler that it may go on.
  const { promise: released, resolve: release } = Promise.withResolvers<void>()
  const { promise: asked, resolve: noteAsked } = Promise.withResolvers<void>()
  await page.route(matches, async (route) => {
    noteAsked()
    // The request waits here, so the back end sees it only after the release. The route stays in
    // place, but once `released` has resolved, later matches pass straight through.
    await released
    await route.continue()
  })
  return {
    asked,
    async release() {
      // The listener has to exist before the request is let go, or a quick answer could be missed.
      // Waiting for `finished` means the whole body has arrived when `release` returns.
      const answer = page.waitForResponse((response) => matches(new URL(response.url())))
      release()
      await (await answer).finished()
    },
  }
}

test('a general category, brand and size reach the marketplaces', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await page.goto('/')
  await openNewItem(page)
  await fillField(page, 'Title', 'Chelsea Boots')

  await fieldRow(page, 'Brand').click()
  // 'oakw' fits both Oakwick and Oakworth, so the list shows two candidates and the pick has to be
  // the right one.
  await page.keyboard.type('oakw')
  await expect(option(page, 'Oakwick')).toBeVisible()
  await option(page, 'Oakworth').click()
  await done(page)

  // Size is opened before there is a category, to see it ask for one. Category is then opened from
  // there, without closing the editor first.
  await fieldRow(page, 'Size').click()
  await expect(fieldRow(page, 'Size')).toContainText('Category selection is required')
  await fieldRow(page, 'Category').click()
  await press(page, 'Men')
  await expect(page.getByPlaceholder('Search under "Men" category children')).toBeVisible()
  await press(page, 'Shoes')
  await expect(page.getByRole('radio')).toHaveText(['Boots', 'Loafers', 'Oxfords', 'Sandals', 'Sneakers'])
  // Men and Shoes are only steps on the way; the breadcrumb appears once a leaf has been chosen.
  await expect(page.getByTestId('category-breadcrumb')).toHaveCount(0)
  await leaf(page, 'Boots').click()
  await expect(page.getByTestId('category-breadcrumb')).toHaveText('Men > Shoes > Boots')
  await expectAccessible(page)
  await nextField(page, 'Size')
  await option(page, '9').click()
  // Set up before the pick so that the answer can't slip by. The pattern asks for "9.5" followed
  // by poshmark, so the request made for the earlier 9 doesn't satisfy it. Creating the item
  // before this answer could store it without Poshmark's size.
  const mapped = page.waitForResponse((response) =>
    /"9\.5".*poshmark/.test(response.request().postData() ?? ''),
  )
  await option(page, '9.5').click()
  await mapped
  await done(page)
  await expect(fieldRow(page, 'Category')).toContainText('Shoes > Boots')
  await press(page, 'Create')

  // One general path yields the matching category of each of the four marketplaces, which keeps
  // their ids out of the test.
  const [ebay, poshmark, etsy, mercari] = (['ebay', 'poshmark', 'etsy', 'mercari'] as const).map((id) =>
    categoryAt('Men > Shoes > Boots', id),
  )
  const items = () => backend.controls.listDocuments(seller, `users/${seller.uid}/items`)
  // The item is stored some time after Create is pressed, so the list may be empty at first; the
  // optional chaining turns that into undefined and the poll tries again. One choice of 9.5 takes
  // a different form per marketplace: '9.5' for eBay, 'size-9.5' with a scale for Poshmark.
  await expect
    .poll(async () => ((await items())[0]?.data as StoredItem | undefined)?.listings)
    .toMatchObject({
      ebay: {
        overrides: { categoryV2: ebay, brand: 'Oakworth' },
        categorySpecifics: { [`${ebay?.id}_Size`]: '9.5' },
      },
      poshmark: {
        categorySpecifics: {
          [`${poshmark?.id}_size`]: 'size-9.5',
          [`${poshmark?.id}_size_scale`]: 'standard',
        },
      },
      etsy: { categorySpecifics: { [`${etsy?.id}_100_scale`]: 'scale_US' } },
      mercari: { overrides: { categoryV2: mercari, brand: brandByNumber('Oakworth') } },
    })
})

test("a category's fields come with their scales and limits, and keep their values", async ({
  page,
  backend,
}) => {
  const seller = await openFields(page, backend, 'UK')
  await expect(page.getByText('Please select a category to load the category specifics')).toBeVisible()
  await pickCategory(page, "Men's Fashion > Jumpers > Hoodies")
  await chooseOption(page, 'Size', 'L')
  await press(page, 'Show Optional Fields')
  await fieldRow(page, 'Material').click()
  for (const material of ['Cotton', 'Wool', 'Silk']) await option(page, material).click()
  // Three materials are the limit here, so a fourth can't be pressed.
  await expect(page.getByRole('button', { name: 'Linen' })).toBeDisabled()
  await done(page)
  await fillField(page, 'No. of Pockets', '2')
  await expect(fieldRow(page, 'Store Category')).toHaveCount(0)
  await expectAccessible(page)

  // `categoryAt` takes the general path, 'Men > Sweaters > Hoodies', although a UK seller sees the
  // eBay category as "Men's Fashion > Jumpers > Hoodies".
  const { id } = categoryAt('Men > Sweaters > Hoodies', 'ebay')
  // `toEqual` also rules out extra keys. A key joins the category's id to the field's name, with
  // the dot of 'No. of Pockets' written as πππ. A field with several values holds a list, and the
  // number stays text.
  expect((await stored(page)).listings.ebay.categorySpecifics).toEqual({
    [`${id}_Size`]: 'L',
    [`${id}_Material`]: ['Cotton', 'Wool', 'Silk'],
    [`${id}_Noπππ of Pockets`]: '2',
  })

  // Values are keyed by category id, so the trainers start without a size and the L is still there
  // on the way back to hoodies.
  await pickCategory(page, "Men's Fashion > Shoes > Trainers")
  await expect(fieldRow(page, 'Size')).toHaveText('Size *')
  await pickCategory(page, "Men's Fashion > Jumpers > Hoodies")
  await page.getByTestId('reload-category-specifics').click()
  await expect(fieldRow(page, 'Size')).toHaveText('Size *L')
  // Changing categories must not ask for fresh fields; the one 'onDemand' request is that of the
  // reload button.
  const requests = await backend.controls.requests(seller, '/api/category/specifics')
  expect(requests.filter((request) => JSON.stringify(request).includes('onDemand'))).toHaveLength(1)

  // The general size follows into Poshmark's, in American numbers, until the seller writes their own.
  await showFieldsOf(page, 'Poshmark')
  await pickCategory(page, 'Men > Shoes > Sneakers')
  await pickCategory(page, 'Men > Shoes > Sneakers', 'General Category')
  await chooseOption(page, 'General Size', '8')
  // The UK 8 becomes a 9 in Poshmark's American scale.
  await expect(fieldRow(page, 'Size')).toHaveText('Size *9')
  await chooseOption(page, 'Size Type', 'Custom')
  await expect(fieldRow(page, 'Size')).toHaveText('Size *')
  await fillField(page, 'Size', 'Roomy 9')
  await showFieldsOf(page, 'Etsy')
  await pickCategory(page, "Men's Wear > Shoes > Boots")
  await chooseOption(page, 'General Size', '10')
  // Etsy has a scale of its own, so the UK 10 is kept as 10 and marked as UK.
  await expect(fieldRow(page, 'Size')).toHaveText('Size *10')
  await expect(fieldRow(page, 'Size Type')).toContainText('UK')
  await showFieldsOf(page, 'Poshmark')
  // The general size has since gone from 8 to 10, but a size the seller typed is not overwritten.
  await expect(fieldRow(page, 'Size')).toContainText('Roomy 9')

  await pickCategory(page, 'Home > Accents > Vases')
  await expect(page.getByText('There are no category specifics fields for this category')).toBeVisible()
  // The general size belonged to shoes, so moving to dresses clears it.
  await pickCategory(page, 'Women > Dresses > Midi Dresses', 'General Category')
  await expect(fieldRow(page, 'General Size')).toHaveText('General Size')
})

test('a category of many fields without options is walked in order, and takes own values', async ({
  page,
  backend,
}) => {
  // Traits 0 to 20 need at least one value and Trait 21 needs none. With no options to pick from,
  // typing is the way to give a value.
  const fields = Array.from({ length: 22 }, (_, place) => {
    const id = `Trait ${place}`
    return [
      id,
      {
        id,
        display: id,
        rules: { fieldOptions: { minValues: Number(place < 21), maxValues: 2 } },
        options: {},
      },
    ]
  })
  // The real answer still supplies the status and headers, and only its body is replaced. The
  // route must be in place before a category is picked, as that is when the fields are requested.
  await page.route('**/api/category/specifics/**', async (route) =>
    route.fulfill({ response: await route.fetch(), json: Object.fromEntries(fields) }),
  )
  await openFields(page, backend)
  await pickCategory(page, "Men's Fashion > Shoes > Boots")
  await press(page, 'Show Optional Fields')
  // Starting at 18 takes the walk over the last required field, 20, and on to the optional 21.
  await fieldRow(page, 'Trait 18').click()
  await page.keyboard.type('Own\n')
  for (const place of [19, 20, 21]) await nextField(page, `Trait ${place}`)
  await done(page)
  // Validation wants a list of a required field that takes several values.
  expect(Object.values((await stored(page)).listings.ebay.categorySpecifics)).toEqual([['Own']])
})

test("a trading card's condition decides what is required, and its grade depends on the grader", async ({
  page,
  backend,
}) => {
  await openFields(page, backend)
  await pickCategory(page, 'Toys & Hobbies > Collectible Card Games > Individual Cards')
  await page.getByTestId('listings.ebay.overrides.condition-label').click()
  await option(page, 'Graded').click()
  await nextField(page, 'Professional Grader')
  // Until a grader is picked, the walk skips Grade and offers Condition Description. Once Keystone
  // Authentication is chosen, Grade comes next.
  await expect(page.getByRole('button', { name: 'Next: Condition Description' })).toBeVisible()
  await option(page, 'Keystone Authentication').click()
  await nextField(page, 'Grade')
  await option(page, '9.5').click()
  await done(page)
  await expect(fieldRow(page, 'Grade')).toHaveText('Grade *9.5')

  // Keystone Authentication has a 9.5, while Apex Card Grading offers whole grades from 10 down to
  // 6. The old grade can't stay, but the condition does.
  await chooseOption(page, 'Professional Grader', 'Apex Card Grading')
  expect((await stored(page)).listings.ebay.categorySpecifics).toMatchObject({
    '183454_Grade': '',
    '183454_condition': '2750',
  })
  await fieldRow(page, 'Grade').click()
  await expect(page.getByRole('radio')).toHaveText(['10', '9', '8', '7', '6'])
  await done(page)

  await page.getByTestId('listings.ebay.overrides.condition-label').click()
  await option(page, 'Ungraded').click()
  await done(page)
  // The asterisk marks a required field. An ungraded card needs its condition stated, and the
  // grader's row disappears.
  await expect(fieldRow(page, 'Card Condition')).toHaveText('Card Condition *')
  await expect(fieldRow(page, 'Professional Grader')).toHaveCount(0)
})

test("Mercari's fields come from its site, and the general size finds its place among them", async ({
  page,
  backend,
}) => {
  await signInNewSeller(page, backend)
  await page.goto('/')
  await openConnections(page)
  // Mercari's fields are read from its site, so the seller needs a session there before the fields
  // page opens.
  await connectByLogin(page, backend, 'mercari')
  await page.goto('/kit/fields')
  await fillField(page, 'Mercari Title', 'Denim Jacket')
  await pickCategory(page, 'Men > Jackets & Coats > Denim Jackets', 'General Category')
  // The size is chosen before Mercari has a category, so it has to be carried over when that
  // category's fields arrive.
  await chooseOption(page, 'General Size', 'XL')
  await showFieldsOf(page, 'Mercari')
  await pickCategory(page, 'Men > Coats & Jackets > Jean Jackets')
  await expect(fieldRow(page, 'Size')).toHaveText('Size *XL')
})

test('a source that is down says so in its editor, changes nothing, and recovers', async ({
  page,
  backend,
}) => {
  const seller = await openFields(page, backend)
  const fail = (path: string, status = 503) =>
    backend.controls.addFault(seller, { path, effect: 'fail', status, message: 'Out of order' })
  await chooseOption(page, 'Mercari Brand', 'Alder Denim')
  await pickCategory(page, "Men's Fashion > Shoes > Boots")
  await chooseOption(page, 'Size', '11')
  // Set before the category is picked, so the sizes for it can't be loaded. The seller can still
  // type a size and confirm it with Enter.
  await fail('/api/rest/v1/size/query', 500)
  await pickCategory(page, 'Men > Shoes > Boots', 'General Category')
  await fieldRow(page, 'General Size').click()
  await page.getByRole('textbox').fill('Roomy')
  await page.keyboard.press('Enter')
  await done(page)
  // Taken once every value is in place; the rest of the test may only look, so the form must still
  // equal this at the end.
  const before = await stored(page)

  // Each row names a field, the request to break, the message to expect and an option that can
  // show up only after a successful load. The size editor has a message of its own, while the
  // other two pass on the back end's.
  for (const [label, path, message, answer] of [
    ['General Size', '/api/rest/v1/size/query', 'There was an error loading the size options', '10.5'],
    ['Mercari Brand', '/api/rest/v1/brand/*', 'Out of order', 'Alder Goods'],
    ['General Category', '/api/category/*', 'Out of order', 'Electronics'],
  ] as const) {
    // The fault must come before the click, since opening the editor is what sends the request. It
    // is cleared before Try Again for the same reason.
    await fail(path)
    await fieldRow(page, label).click()
    await expect(page.getByRole('alert')).toContainText(message)
    await backend.controls.clearFaults(seller)
    await press(page, 'Try Again')
    await expect(page.getByText(answer, { exact: true })).toBeVisible()
    await expect(page.getByRole('alert')).toHaveCount(0)
    await done(page)
  }

  await fail('/api/category/specifics/*/category/*')
  await page.getByTestId('reload-category-specifics').click()
  await expect(page.getByTestId('error-message')).toContainText('Out of order')
  await backend.controls.clearFaults(seller)
  await page.getByTestId('reload-category-specifics').click()
  // The failed reload must not have cost the 11 that was chosen earlier.
  await expect(fieldRow(page, 'Size')).toContainText('11')
  await expect(fieldRow(page, 'Mercari Brand')).toContainText('Alder Denim')
  expect(await stored(page)).toEqual(before)
})

test('typing takes the place of a brand whose name came after the focus', async ({ page, backend }) => {
  await openFields(page, backend)
  await chooseOption(page, 'Mercari Brand', 'Alder Denim')
  await expect(fieldRow(page, 'Mercari Brand')).toContainText('Alder Denim')
  // The brand's name is looked up by a request with `matchValue`. Holding it lets the editor open
  // and take the focus while its text is still missing.
  const held = await holdAnswers(page, (url) => url.searchParams.has('matchValue'))
  await fieldRow(page, 'Mercari Brand').click()
  await expect(page.getByRole('textbox')).toBeFocused()
  await held.release()
  await expect(page.getByRole('textbox')).toHaveValue('Alder Denim')
  // The late name has to arrive selected, or typing would add to it and give 'Alder DenimWren'.
  await page.keyboard.type('Wren')
  await expect(page.getByRole('textbox')).toHaveValue('Wren')
})

test('a slow answer never takes the place of a newer one', async ({ page, backend }) => {
  await openFields(page, backend)
  await chooseOption(page, 'Mercari Brand', 'Alder Denim')
  await pickCategory(page, 'Men > Shoes > Boots', 'General Category')
  const before = await stored(page)

  // `key` is the query parameter that carries the search text. The hold applies to the `slow` text
  // alone, so the `quick` search gets its answer first.
  for (const [label, key, slow, quick, found] of [
    ['Mercari Brand', 'search', 'Wren', 'Otterv', 'Ottervane'],
    ['General Category', 'text', 'mugs', 'vases', 'Home > Decor > Vases'],
  ] as const) {
    const held = await holdAnswers(page, (url) => url.searchParams.get(key) === slow)
    await fieldRow(page, label).click()
    await page.getByRole('textbox').fill(slow)
    // The slow request must really be on its way before the text changes, or there would be no
    // late answer to test.
    await held.asked
    await page.getByRole('textbox').fill(quick)
    await expect(page.getByRole('radio')).toHaveText([found])
    await held.release()
    // `release` waited for the late answer to arrive in full, so a list that it replaced would be
    // caught here.
    await expect(page.getByRole('radio')).toHaveText([found])
    await done(page)
  }
  expect(await stored(page)).toEqual(before)

  // The sizes and the fields of shirts arrive after those of jeans.
  const shirts = [categoryAt('Men > Shirts > Polos').id, categoryAt('Men > Shirts > Polos', 'ebay').id]
  // Sizes are requested by the general category's id and fields by eBay's, so the two need
  // separate holds.
  const heldSizes = await holdAnswers(
    page,
    (url) => url.searchParams.get('general_category[id]') === shirts[0],
  )
  const heldFields = await holdAnswers(page, (url) => url.pathname.endsWith(`/category/${shirts[1]}`))
  await pickCategory(page, 'Men > Shirts > Polos', 'General Category')
  await pickCategory(page, "Men's Fashion > Shirts > Polos")
  await expect(fieldRow(page, 'General Size')).toContainText('Loading...')
  // Removing the category while its sizes are still on their way must also end the 'Loading...'
  // state.
  await fieldRow(page, 'General Category').click()
  await press(page, 'Remove category')
  await done(page)
  await expect(fieldRow(page, 'General Size')).toHaveText('General Size')
  await pickCategory(page, 'Men > Jeans & Pants > Chinos', 'General Category')
  await pickCategory(page, "Men's Fashion > Jeans & Pants > Chinos")
  await expect(fieldRow(page, 'Size')).toBeVisible()
  // This answer belongs to a request that names the shirts' eBay category in its body, not in its
  // URL. It is awaited with the two held ones, so everything late has arrived before the chinos
  // are checked.
  const lateSizes = page.waitForResponse(
    (response) => response.request().postData()?.includes(`${shirts[1]}`) ?? false,
  )
  await Promise.all([heldSizes.release(), heldFields.release(), lateSizes])
  // Both sizes are on offer for chinos, so picking them fails if a list for shirts has taken over.
  await chooseOption(page, 'General Size', '32')
  await chooseOption(page, 'Size', '34')
})

test("the marketplaces' own fields: UPC, listing type, proof of origin, and options that are missing", async ({
  page,
  backend,
}) => {
  await openFields(page, backend)
  await press(page, 'Filled')
  await fieldRow(page, 'UPC').click()
  // The filled form starts with 'Does Not Apply' switched on, which locks the box until the switch
  // is turned off.
  await expect(page.getByRole('textbox')).not.toBeEditable()
  await page.getByRole('switch', { name: 'Does Not Apply' }).click()
  await expect(page.getByRole('textbox')).toHaveValue('')
  await page.getByRole('textbox').fill('012345678905')
  await nextField(page, 'Listing Type')
  await page.getByRole('switch', { name: /^Physical Item/ }).click()
  await expectAccessible(page)
  await nextField(page, 'Policies')
  await expect(page.getByRole('alert')).toHaveCount(0)
  await nextField(page, 'Policies (none)')
  await expect(page.getByRole('alert')).toHaveText('Etsy now requires return policies when listing items.')
  await nextField(page, 'Address')
  await nextField(page, 'Address (none)')
  await expect(page.getByRole('alert')).toContainText('does not have any saved shipping addresses')
  await done(page)
  await page.getByTestId('sample.proof').click()
  await page.getByRole('checkbox', { name: 'Photo 1' }).click()
  // One photo is not enough as proof; Confirm opens up with the second.
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled()
  await page.getByRole('checkbox', { name: 'Photo 2' }).click()
  await press(page, 'Confirm')

  await expect(fieldRow(page, 'Listing Type')).toContainText('Physical Item')
  // The walk passed the fields whose options are missing without choosing anything, and the form
  // still holds 7 and 'studio' for them.
  expect((await stored(page)).sample).toMatchObject({
    upc: '012345678905',
    proof: [{ id: 'peru' }],
    lostPolicy: 7,
    lostAddress: 'studio',
  })
})
