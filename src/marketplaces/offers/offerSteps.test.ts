/*
 * Sends one item to several buyers through the offer steps with a fake send, and checks the
 * records that the results fold into.
 */
import { concatMap, from, lastValueFrom, toArray } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { EligibleItemToOffer } from './eligibleItemToOffer'
import { attemptOffer, normalizeResponse, toTralixOffer } from './offerSteps'

/** Each buyer's offer fails with the given text, or with the empty one goes out. */
async function offerTo(failures: Record<string, string>, price: number) {
  const item = { itemId: 'i1', price } as EligibleItemToOffer
  // An empty text is falsy, so the function resolves with it and the offer counts as sent. Any
  // other text rejects and becomes the record's error.
  const send = async (buyer = '') => failures[buyer] && Promise.reject(new TralixError(failures[buyer]))
  const records = await lastValueFrom(
    from(Object.keys(failures).map((id) => ({ id, username: id }))).pipe(
      toTralixOffer({ item, values: { countryCode: 'US', percentageOff: 10 }, method: 'manual' }),
      concatMap((record) => attemptOffer(record, () => send(record.item.offersTo[0]?.id))),
      normalizeResponse(),
      toArray(),
    ),
  )
  // Joined ids such as 'acd' show both who is in a folded record and in which order.
  return records.map(({ status, error, item }) => [status, item.offersTo.map(({ id }) => id).join(''), error])
}

test("an item's offers fold into the sent ones, then the failed ones with each reason once", async () => {
  expect(await offerTo({ a: 'Blocked', b: '', c: 'Too low', d: 'Blocked' }, 40)).toEqual([
    ['SENT', 'b', ''],
    ['ERROR', 'acd', 'Blocked, Too low'],
  ])
})

// The fake send would succeed here, so the error can only come from the price check that runs
// before it: 10 percent off 0 is still 0.
test('an item without a price is not offered for nothing', async () => {
  expect(await offerTo({ a: '' }, 0)).toEqual([['ERROR', 'a', errorMessagesDict.offers.noPrice]])
})
