import { lastValueFrom } from 'rxjs'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { controls } from '../support/controls'
import { connectToSite } from './support/connectToSite'
import { itemBench } from './support/itemBench'

test.each([
  { marketplaceID: 'poshmark', publishing: '/status/published' },
  { marketplaceID: 'mercari', publishing: 'createListing' },
] as const)(
  'the item follows $marketplaceID through a listing, a delisting and a relisting whose answer is lost',
  async ({ marketplaceID, publishing }) => {
    const site = await connectToSite(marketplaceID)
    const { api, pathOf } = await itemBench(site.seller)
    const { itemID } = site.item()
    await controls.setDocument(site.seller, pathOf(itemID), site.item())
    const marketplace = { ...site.connection, marketplaceID, status: 'connected' } as const

    async function run(action: 'list' | 'delist') {
      const messages = await api[action]({ item: await api.getItem(itemID), marketplaceID, marketplace })
      const listing = (await api.getItem(itemID)).listings[marketplaceID]
      return { messages, listing, live: (await site.liveListings()).map(({ id }) => id) }
    }

    const listed = await run('list')
    expect(listed).toMatchObject({
      messages: undefined,
      listing: { status: { listed: true }, marketplaceAccount: { id: site.connection.user.id } },
      live: [listed.listing.listedID],
    })

    expect(await run('delist')).toMatchObject({
      messages: undefined,
      listing: { status: { delisted: true }, listedID: null },
      live: [],
    })

    await site.account.refuse({ kind: 'noAnswer', request: publishing })
    const message = `${marketplaceNames(marketplaceID)} did not answer. The item may be listed there: please check before you list it again.`
    expect(await run('list')).toMatchObject({
      messages: [{ message }],
      listing: { status: { delisted: true }, listingAttemptMessages: [{ message }] },
      live: [expect.any(String)],
    })
  },
)

test.each(['poshmark', 'mercari'] as const)("an older like is found on %s's second page", async (site) => {
  const { handler, connection, account, list, markListed } = await connectToSite(site)
  const [ours, stranger] = [await list(), await list()]
  await markListed(ours.listedID)
  await account.like(ours.listedID, 'early')
  for (let buyer = 0; buyer < 21; buyer++) await account.like(stranger.listedID, `buyer${buyer}`)
  const pageAt = (cursor?: string) => lastValueFrom(handler.getEligibleItemsToOffer({ connection, cursor }))

  const first = await pageAt()
  expect(first).toMatchObject({ data: [], meta: { hasMoreItems: true } })
  expect(await pageAt(first.meta.cursor)).toMatchObject({
    data: [{ listingId: ours.listedID }],
    meta: { hasMoreItems: false },
  })
})
