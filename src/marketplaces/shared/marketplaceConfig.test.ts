/*
 * Counts requests to show how long a fetched configuration is reused, and checks that an absent
 * one is an error. The cache outlives a test, so the second case asks for a marketplace that the
 * first never stored.
 */
import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import { getMarketplaceConfigService } from './marketplaceConfig'

afterEach(() => jest.useRealTimers())

it('is fetched once in each slot of two UTC hours', async () => {
  const { context, requests } = fakeContext({ answer: () => ({ query: 1 }) })
  const counts = []
  // 01:59 falls in the slot from 00:00 and the other two in the slot from 02:00, so only the third
  // call finds its slot cached.
  for (const time of ['01:59', '02:00', '03:59']) {
    jest.useFakeTimers({ now: new Date(`2025-05-01T${time}Z`) })
    await getMarketplaceConfigService(context, 'mercari')
    counts.push(requests.length)
  }
  expect(counts).toEqual([1, 2, 2])
})

it('fails when the web API has none', async () => {
  await expect(getMarketplaceConfigService(fakeContext().context, 'facebook')).rejects.toThrow(
    'facebook config is missing in the database',
  )
})
