/*
 * Drives the inventory screen in a browser: search, status tabs, sorting, filters, paging and
 * recovery from failed requests. Each test signs in a new seller, so documents, faults and counts
 * set through backend.controls belong to that seller alone. Changes made behind the page's back
 * are followed by a reload, a pull to refresh or a change of tab, after which the cards must agree
 * with the stored documents. The numbers expected later in a test depend on the documents seeded
 * and removed before.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { fieldRow, fillField } from './support/fields'
import { cards, expectAfterRetries, pullToRefresh, searchBox } from './support/inventory'
import { signInNewSeller, trackedEvents } from './support/seller'
import { expect, test } from './support/test'

/**
 * The star stands for the index name in the path. This and the key's path are used to make one
 * kind of request fail while the others go on working.
 */
const SEARCH = '/api/elasticsearch/*/_search'
const SEARCH_KEY = '/api/rest/v1/user/service-keys'

/**
 * The exact match matters because Playwright otherwise accepts part of a name in any case. The tab
 * and tile helpers rely on that looser match.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const tile = (page: Page, name: string) => page.getByRole('checkbox', { name })
/**
 * Given an array, toHaveText wants the same number of cards in the same order, so this checks
 * sorting and absence too. Each title becomes a pattern found anywhere in the card, which is why a
 * stock code works as well, and characters special to patterns would need escaping.
 */
const expectCards = (page: Page, ...titles: string[]) =>
  expect(cards(page)).toHaveText(titles.map((title) => new RegExp(title)))

test('a seller finds an item by text, status and order, changes it, and sees the change', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { flags: { MOB_ITEM_ACTIONS: false } })
  await backend.controls.addDemoInventory(seller)
  // Gives the boots a live Poshmark listing, which the error dialog later reports against their
  // quantity of zero.
  await backend.controls.updateDocument(seller, `users/${seller.uid}/items/demo_boot`, {
    'listings.poshmark.status': { listed: true },
  })
  await page.goto('/')
  await expect(cards(page)).toHaveCount(10)
  await expectAccessible(page)

  await searchBox(page).fill('LEATHER')
  await expectCards(page, 'Satchel', 'Boots', 'Watch')
  // An exact match needs an element whose whole text is "Leather", so the word has to stand in an
  // element of its own, three times over the three cards.
  await expect(cards(page).getByText('Leather', { exact: true })).toHaveCount(3)
  // The tab counts follow the search: no draft matches, so the tab shows zero and cannot be
  // chosen.
  await expect(tab(page, 'Draft (0)')).toBeDisabled()
  await tab(page, 'Sold (2)').click()
  await page.getByText('Sort By').click()
  await page.getByRole('radio', { name: 'Price (Highest)' }).click()
  await expectCards(page, 'Watch', 'Boots')

  await button(page, 'Show errors').click()
  await expect(page.getByTestId('alert-messages-container')).toContainText(
    '1. This item has quantity zero and is still listed on:• Poshmark',
  )
  await button(page, 'Close').click()

  await cards(page, 'Watch').click()
  // The new title still contains "Leather", so the item goes on matching the search when the list
  // is shown again.
  await fillField(page, 'Title', 'Leather Pilot Watch')
  await button(page, 'Save').click()
  await expect(page.getByText('Saved!')).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).click()
  // Search, status and order must all have outlasted the visit to the item: the same two cards
  // stand in the same order, one with its new title.
  await expectCards(page, 'Leather Pilot Watch', 'Boots')

  // A second click on the chosen tab has to release it. The satchel expected below was not among
  // the sold items, so it could not be found with the tab still on.
  await tab(page, 'Sold (2)').click()
  // Query syntax with markup, an emoji and a text of 5,000 characters must each give an empty list
  // and no error. The plain search after each shows that the box still works.
  for (const text of ['"(bag]* OR <em>', '👜', 'x '.repeat(2500)]) {
    await searchBox(page).fill(text)
    await expect(page.getByText('No Items Found')).toBeVisible()
    await searchBox(page).fill('bag-0092')
    await expectCards(page, 'Satchel')
  }

  await button(page, 'Filters').click()
  await page.getByRole('switch', { name: 'Compact view' }).click()
  await page.reload()
  await expect(cards(page, 'Satchel')).toContainText(/\$148\.00.*Consignment/)
  await expectAccessible(page)

  await tab(page, 'Settings').click()
  // The item goes while another tab is open, so the list can drop from ten to nine only if coming
  // back fetches it afresh.
  await backend.controls.deleteDocument(seller, `users/${seller.uid}/items/demo_bag`)
  await tab(page, 'Inventory').click()
  await expect(cards(page)).toHaveCount(9)
})

test('filters narrow the list as they are chosen, and are cleared together', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoInventory(seller)
  // The vase takes a new title and another origin. The title makes it a duplicate of the dress,
  // and the origin later tells the two apart.
  await backend.controls.updateDocument(seller, `users/${seller.uid}/items/demo_vase`, {
    origin: 'etsy',
    'generalDetails.title': 'Green Polka-Dot Sundress',
  })
  await page.goto('/')
  await button(page, 'Filters').click()

  await fieldRow(page, 'Marketplaces Listed On').click()
  await tile(page, 'eBay').click()
  await tile(page, 'Poshmark').click()
  await expectCards(page, 'Jacket', 'Satchel')
  await expect(tile(page, 'Etsy')).toBeDisabled()
  await page.getByRole('switch', { name: 'Not Listed' }).click()
  await expect(page.getByText('Marketplaces Not Listed On')).toBeVisible()
  // Two cards before the switch and five after it do not add up to the ten items, so "Not Listed"
  // is more than the reverse of the list above.
  await expect(cards(page)).toHaveCount(5)
  await expectAccessible(page)
  await button(page, 'Back').click()

  await fieldRow(page, 'Tralix Labels').click()
  await page.getByText('Spring Drop (1)').click()
  await button(page, 'Back').click()
  await expect(fieldRow(page, 'Tralix Labels')).toContainText('Spring Drop')
  // The label is added to the marketplace choice and does not replace it, so both must still hold
  // for the one card that is left.
  await expectCards(page, 'DRS-0307')
  await expect(page.getByTestId('filter-counter')).toHaveText('3')
  await button(page, 'Clear filters').click()
  await expect(cards(page)).toHaveCount(10)

  await button(page, 'Filters').click()
  await fieldRow(page, 'Advanced').click()
  await page.getByRole('switch', { name: 'Show Duplicates' }).click()
  // The two share a title, so their stock codes are what distinguishes them.
  await expectCards(page, 'HOM-0063', 'DRS-0307')
  await fieldRow(page, 'Created From').click()
  await tile(page, 'Tralix').click()
  await expectCards(page, 'DRS-0307')
  await button(page, 'Back').click()
  await expectAccessible(page)
  // Clearing this one filter brings back the second duplicate and not all ten items, so Show
  // Duplicates must still be on.
  await button(page, 'Clear Created From').click()
  await expect(cards(page)).toHaveCount(2)
})

// With the flag off, the switch and the marketplace tiles are used directly after opening the
// filters, with no row to enter first. Labels still have a view of their own, hence the single
// step back.
test('without advanced filters the marketplaces and labels stand in the first view', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { flags: { MOB_ADVANCED_FILTERS: false } })
  await backend.controls.addDemoInventory(seller)
  await page.goto('/')
  await button(page, 'Filters').click()

  await page.getByRole('switch', { name: 'View Not Listed' }).click()
  await tile(page, 'eBay').click()
  await fieldRow(page, 'Filter by Tralix Labels').click()
  await page.getByText('Vintage (1)').click()
  await button(page, 'Back').click()

  await expect(page.getByTestId('filters-container')).toContainText('Vintage')
  await expectCards(page, 'Watch')
  await expectAccessible(page)
})

// The bounds are local midnight and the day's last minute, written in UTC. Berlin's day has 23
// hours and New York's 25, so a filter that added a fixed 24 hours would take in After in Berlin
// and lose Last in New York.
for (const { timezoneId, day, first, last } of [
  // Days on which the clocks go forward, and back.
  {
    timezoneId: 'Europe/Berlin',
    day: '31 March 2024',
    first: '2024-03-30T23:00Z',
    last: '2024-03-31T21:59Z',
  },
  {
    timezoneId: 'America/New_York',
    day: '3 November 2024',
    first: '2024-11-03T04:00Z',
    last: '2024-11-04T04:59Z',
  },
]) {
  // test.use applies to the whole group around it, so each time zone needs a group of its own.
  test.describe(() => {
    test.use({ timezoneId })

    test(`a date filter takes the whole local day and no more in ${timezoneId}`, async ({
      page,
      backend,
    }) => {
      const seller = await signInNewSeller(page, backend)
      // The last bound names a minute, and 59,999 ms more reach its final millisecond: 21:59Z
      // becomes 21:59:59.999Z.
      const [start, end] = [Date.parse(first), Date.parse(last) + 59_999]
      // Before and After lie one millisecond outside the day, so an error of that size at either
      // end changes the list.
      for (const [title, dateCreated] of Object.entries({
        Before: start - 1,
        First: start,
        Last: end,
        After: end + 1,
      })) {
        const item = { dateCreated, generalDetails: { title } }
        await backend.controls.setDocument(seller, `users/${seller.uid}/items/${title}`, item)
      }
      // Puts the browser one hour into the day in question, so the calendar can be expected to
      // open on its month.
      await page.clock.setSystemTime(start + 3_600_000)
      await page.goto('/')
      await button(page, 'Filters').click()
      await fieldRow(page, 'Advanced').click()
      await fieldRow(page, 'Date Created').click()

      // The first click sets the start and the second the end. Choosing the same day twice asks
      // for a range of one day.
      await page.getByRole('button', { name: `Sunday ${day}` }).click()
      await expect(page.getByText('Please Select a End Date')).toBeVisible()
      await page.getByRole('button', { name: `Sunday ${day}` }).click()

      await expectCards(page, 'Last', 'First')
      await button(page, 'Back').click()
      // Turns "31 March 2024" into "Mar 31, 2024", the form in which the row shows the date.
      await expect(fieldRow(page, 'Date Created')).toContainText(day.replace(/(\d+) (\w{3})\w*/, '$2 $1,'))
    })
  })
}

test('pages turn, and a page that has lost its last item gives way to the one before', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  // At 30 to a page, 61 items fill two pages and leave one item on the third.
  await backend.controls.addGeneratedInventory(seller, 61)
  await page.goto('/')
  await expect(cards(page)).toHaveCount(30)
  await expect(page.getByTestId('inventory-pagination')).toBeHidden()

  // The page controls are hidden until the end of the list comes into view, so the scroll has to
  // come before the click.
  await cards(page).last().scrollIntoViewIfNeeded()
  await button(page, 'Last page').click()
  await expect(cards(page)).toHaveCount(1)
  await expect(button(page, 'Next page')).toBeDisabled()
  await expectAccessible(page)

  // Removes the one item on page three. With 60 left that page no longer exists, and the refresh
  // must land on a full page two, not an empty list.
  await backend.controls.deleteDocument(seller, `users/${seller.uid}/items/generated_1`)
  await pullToRefresh(page)
  await expect(cards(page)).toHaveCount(30)
  await expect(button(page, 'Page 2')).toHaveAttribute('aria-current', 'page')
})

test('a new seller is greeted, and a search engine that is down costs only the list', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, {
    firstName: 'Ann',
    flags: { MOB_IMPORTER_REMINDER: true },
  })
  await page.goto('/')
  await expect(page.getByText('Welcome Ann!')).toBeVisible()
  await button(page, 'Get a Reminder').click()
  // The event may arrive some time after the click, so it is polled for. A length of one also
  // rules out a double report.
  await expect.poll(() => trackedEvents(backend, seller, 'Mobile Get Importer Remainder')).toHaveLength(1)
  // Installed before the reload, so the page's timers are under the test's control from its first
  // script on.
  await page.clock.install()
  await page.reload()
  await expect(button(page, 'Reminder Sent')).toBeDisabled()

  await backend.controls.addDemoInventory(seller)
  await pullToRefresh(page)
  await expect(cards(page)).toHaveCount(10)

  await backend.controls.addFault(seller, {
    path: SEARCH,
    effect: 'fail',
    status: 503,
    message: 'Search is down.',
  })
  await searchBox(page).fill('camera')
  await expectAfterRetries(page, 'Search is down.')
  // A failed search must clear the ten cards shown before, or they would pass for its result.
  await expect(cards(page)).toHaveCount(0)

  await backend.controls.clearFaults(seller)
  // The search text is still in the box, so trying again repeats the search for the camera and
  // does not load the whole list.
  await button(page, 'Try Again').click()
  await expectCards(page, 'Camera')
  await expect(tab(page, 'Active (1)')).toBeEnabled()
})

test('a search key that could not be had is asked for again on coming back', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoInventory(seller)
  await backend.controls.addFault(seller, {
    path: SEARCH_KEY,
    effect: 'fail',
    status: 503,
    message: 'No key.',
  })
  await page.clock.install()
  // The fault is already set when the page first loads, so the list has never had a key to search
  // with.
  await page.goto('/')
  await expectAfterRetries(page, 'No key.')

  await tab(page, 'Settings').click()
  // Waits until Settings is really open before the fault is lifted. The return to Inventory is
  // then what asks for the key again, with no press of a retry button.
  await expect(button(page, 'Label Manager')).toBeVisible()
  await backend.controls.clearFaults(seller)
  await tab(page, 'Inventory').click()
  await expect(cards(page)).toHaveCount(10)
})
