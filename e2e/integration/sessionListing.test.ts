/*
 * Runs listing and delisting through the app's item API against the local Poshmark and Mercari
 * sites, and judges the outcome by the stored item and by the site itself. The bench and the site
 * share one seller, so the connection made at the site serves for the API calls. A dress is stored
 * first, since the actions work on what the store holds.
 */
import type { ListingConnection } from '#/item/listing/listingRules'
import { controls } from '../support/controls'
import { connectToSite, openPage } from './support/connectToSite'
import { itemBench } from './support/itemBench'

describe.each(['poshmark', 'mercari'] as const)('on %s', (marketplaceID) => {
  async function connectedBench() {
    const bench = await itemBench()
    const site = await connectToSite(marketplaceID, bench.seller)
    const marketplace: ListingConnection = { marketplaceID, status: 'connected', ...site.connection }
    // The item is read anew before an action, so delisting sees what listing has stored. The
    // result is read back from the store too, and not taken from the action's own answer.
    const run = async (action: 'list' | 'delist', itemID: string) => {
      const item = await bench.api.getItem(itemID)
      await bench.api[action]({ item, marketplaceID, marketplace })
      return (await bench.stored(item)).listings[marketplaceID]
    }
    const dress = site.item({}, 4)
    await controls.setDocument(bench.seller, bench.pathOf(dress.itemID), dress)
    return { site, run, dress }
  }

  test('an item is listed under the address of its page, and after delisting the page is gone', async () => {
    const { run, dress } = await connectedBench()

    const { status, listingURL = '' } = await run('list', dress.itemID)

    expect(status).toEqual({ listed: true })
    expect((await openPage(listingURL)).status).toBe(200)

    expect((await run('delist', dress.itemID)).status).toEqual({ delisted: true })
    expect((await openPage(listingURL)).status).toBe(404)
  })

  test('when the publishing request gets no answer, the item says that it may be listed', async () => {
    const { site, run, dress } = await connectedBench()
    await site.account.refuse({
      kind: 'noAnswer',
      request: site.row.requests.list,
    })

    expect(await run('list', dress.itemID)).toMatchObject({
      status: { notListed: true },
      listingAttemptMessages: [
        { message: expect.stringContaining('did not answer. The item may be listed there') },
      ],
    })
    // The answer was lost, not the listing: the site did publish it, which is why the item must
    // not claim a plain failure.
    expect(await site.liveListings()).toHaveLength(1)
  })
})
