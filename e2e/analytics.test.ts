/*
 * Opens the analytics screen in a browser and compares its figures with sales written straight to
 * the back end. `sell` stores the items, the page's clock is set so that "today" is a known day,
 * and the assertions read totals, charts and pop-ups as text. The steps of a test share one seller
 * and one open page, so later sums depend on the sales, dates and filters that earlier steps left
 * behind. The first test works in dollars, the second in pounds.
 */
import type { Page } from '@playwright/test'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { expectAccessible } from './support/accessibility'
import { chooseRange, openAnalytics } from './support/analytics'
import type { TestSeller } from './support/controls'
import { goBack } from './support/editor'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

// The page's zone has to agree with the `-05:00` in `sell`, or sales close to midnight would count
// for another day.
test.use({ timezoneId: 'America/New_York' })

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const overTime = (page: Page) => page.getByTestId('revenueAndProfit-section')
const totals = (revenue: string, profit: string) => `TOTAL REVENUE${revenue}TOTAL PROFIT${profit}`

async function expectFigures(page: Page, figures: string) {
  await expect(page.getByTestId('analyticsInfo-popup').first()).toHaveText(figures)
  await button(page, 'Close').click()
}

/** Stores an item that has sold once. `when` is on New York's winter clock. */
function sell(
  backend: Backend,
  seller: TestSeller,
  id: string,
  when: string,
  sale: SaleRecord,
  labels: string[] = [],
) {
  // `date_sold` comes after the spread of `sale`, so `when` decides it: '2024-01-15T09:30' becomes
  // 14:30 UTC.
  return backend.controls.setDocument(seller, `users/${seller.uid}/items/${id}`, {
    labels,
    generalDetails: { title: id, brand: 'DKNY', quantity: '0' },
    listings: { [sale.marketplace ?? '']: { sales: [{ ...sale, date_sold: Date.parse(`${when}-05:00`) }] } },
  })
}

test('a seller reads her figures, narrows them by dates and labels, and finds them as she left them', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { flags: { MOB_SEND_OFFERS: true } })
  const labelPath = `users/${seller.uid}/labels/vintage`
  await backend.controls.setDocument(seller, labelPath, { id: 'vintage', name: 'Vintage', color: '#FE9D48' })
  await sell(
    backend,
    seller,
    'coat',
    '2024-01-15T09:30',
    { marketplace: 'ebay', price_sold: 300, product_cost: 100 },
    ['vintage'],
  )
  // Sold in the first minute of the 15th for less than it cost: 400 - 412.50 is a loss of 12.50.
  await sell(backend, seller, 'bag', '2024-01-15T00:00', {
    marketplace: 'poshmark',
    price_sold: 400,
    product_cost: 412.5,
  })
  // Sold a minute before the 15th begins, so the totals for today have to leave it out.
  await sell(backend, seller, 'hat', '2024-01-14T23:59', { marketplace: 'etsy', price_sold: 50 })
  await page.clock.setSystemTime('2024-01-15T12:00-05:00')
  await page.goto('/')
  await openAnalytics(page)

  // Revenue is 300 + 400, and profit is 200 - 12.50.
  await expect(overTime(page)).toContainText(totals('$700.00', '$187.50'))
  // Two sales against one on the day before make a rise of 100%.
  await expect(page.getByRole('group', { name: 'Number of sold items' })).toContainText('2Jan 15100%1Jan 14')
  await expect(page.getByRole('group', { name: 'Losses' })).toHaveText('Poshmark-$12.50')
  await expectAccessible(page)

  await button(page, '09:00, Revenue $300.00, Profit $200.00').click()
  await expectFigures(page, 'Revenue$300.00')
  // A slice's name lets the press through to the slice under it.
  await button(page, 'eBay $300.00 - 42.86%').click({ force: true })
  // 300 of the day's 700 is 42.86%.
  await expectFigures(page, 'eBay$300.00 - 42.86%')
  await button(page, 'Poshmark $400.00').click()
  await expectFigures(page, 'Poshmark$400.00')
  await button(page, 'DKNY 2 - $700.00').click()
  await expectFigures(page, 'DKNY2 - $700.00')

  // Nothing reloads the page here, so Refresh has to work out the new day by itself. The vase has
  // no cost, which makes its 20 both revenue and profit.
  await test.step('left open overnight, a refresh shows the new day and its sale', async () => {
    await sell(backend, seller, 'vase', '2024-01-16T07:00', { marketplace: 'ebay', price_sold: 20 })
    await page.clock.setSystemTime('2024-01-16T08:00-05:00')
    await button(page, 'Refresh').click()
    await expect(overTime(page)).toContainText(totals('$20.00', '$20.00'))
  })

  await chooseRange(page, 'Custom')
  await button(page, 'Sunday 14 January 2024').click()
  await button(page, 'Monday 15 January 2024').click()
  await expect(page.getByTestId('popup')).toBeHidden()
  // The hat adds 50 to revenue and to profit, while the vase, sold on the 16th, stays out.
  await expect(overTime(page)).toContainText(totals('$750.00', '$237.50'))

  await button(page, 'Filter by Tralix Labels View').click()
  await button(page, 'Vintage (1)').click()
  await goBack(page)
  await goBack(page)
  await openAnalytics(page)
  await expect(button(page, 'Calendar: Jan 14 - Jan 15, 2024')).toBeVisible()
  await expect(page.getByTestId('labels-value')).toHaveText('Vintage')
  await expect(overTime(page)).toContainText(totals('$300.00', '$200.00'))

  // The coat still lists the label's id. With the label itself gone the filter must lapse without
  // a refresh, or the totals would stay at the coat's 300.
  await backend.controls.deleteDocument(seller, labelPath)
  await expect(overTime(page)).toContainText(totals('$750.00', '$237.50'))
})

test('as a tab, in pounds: a section that fails is reloaded alone, and odd sales break no chart', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, {
    countryCode: 'UK',
    flags: { MOB_SEND_OFFERS: false },
  })
  await page.clock.setSystemTime('2024-01-15T12:00-05:00')
  await page.goto('/')
  await page.getByTestId('analytics-tab-btn').click()
  // Seeing seven empty sections means the first load has ended, so it can't use up the fault that
  // is added below.
  await expect(page.getByText('No Sold Items Found')).toHaveCount(7)

  await sell(backend, seller, 'ring', '2024-01-03T10:00', { marketplace: 'wallapop', price_sold: 1_000_000 })
  await sell(backend, seller, 'sock', '2024-01-04T10:00', {
    marketplace: 'facebook',
    price_sold: 1,
    product_cost: 501,
  })
  // Two failures leave two sections with a Reload button. The fault has to be in place before the
  // new range starts the searches.
  await backend.controls.addFault(seller, { path: '**/_msearch', effect: 'fail', status: 500, times: 2 })
  await chooseRange(page, 'Year to Date')
  await expect(overTime(page)).toContainText(totals('£1,000,001.00', '£999,500.00'))
  await expect(button(page, 'Wallapop £1,000,000.00')).toBeVisible()
  await expect(button(page, 'Reload')).toHaveCount(2)
  await expectAccessible(page)

  // Both failures are spent, so this request succeeds. The other section keeps its button, which
  // shows that a reload concerns one section.
  await button(page, 'Reload').last().click()
  await expect(page.getByRole('group', { name: 'Losses' })).toHaveText('Facebook-£500.00')
  await expect(button(page, 'Reload')).toHaveCount(1)

  await button(page, 'Filter by Tralix Labels View').click()
  await expect(page.getByText('No item with a label was sold in this period.')).toBeVisible()
  await expect(page.getByTestId('analytics-tab-btn')).toBeHidden()
})
