/*
 * Runs the Send Offers engine on a fake clock, to pin down which items, form defaults and totals
 * reach the store when answers come late, fail or repeat. A test scripts the handlers and the web
 * API, sends an event with filterBy or loadNextPage, moves the clock with pass and reads the
 * store. The waits matter: a page is fetched only 250 ms after its event, while the form's
 * defaults are asked for at once.
 */
import { from, of, throwError } from 'rxjs'
import { TralixError } from '#/core/errors/TralixError'
import { connectionActions } from '#/marketplaces/connections/store/connectionActions'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { sendOfferActions as actions } from '../store/sendOfferActions'
import { filterBy, loadNextPage } from './eligibleItems'
import { after, fakeEngine, likedItem, pageOf, pass } from './fakeEngine.testing'

const open = (value: OfferMarketplace) => filterBy({ filter: 'activeMarketplace', value })
/**
 * What normalizeFormDefaults gives for the US when nothing is stored.
 */
const BUILT_IN = { percentageOff: '', countryCode: 'US', offerPriceBasedOn: 'tralixPrice' }

describe('the list', () => {
  it('grows page by page, past an empty one, and gathers the buyers of one item', async () => {
    const { getEligibleItemsToOffer: fetch } = fakeEngine().handlers.poshmark
    const dress = likedItem('dress')
    // The same listing comes back on a later page with a second buyer, who must join the first on
    // one dress instead of adding a second row.
    const again = { ...dress, offersTo: [...dress.offersTo, { id: 'ben', username: '' }] }
    fetch
      .mockReturnValueOnce(of(pageOf([dress], { cursor: 'b', hasMoreItems: true })))
      .mockReturnValueOnce(of(pageOf([], { cursor: 'c', nextPage: 7, hasMoreItems: true })))
      .mockReturnValueOnce(of(pageOf([likedItem('bag'), again])))
    // Each wait also moves Date.now(), so the two loadNextPage events differ and the second is not
    // dropped as a repetition.
    for (const ask of [() => open('poshmark'), loadNextPage, loadNextPage]) {
      ask()
      await pass(250)
    }

    // The first answer names no next page, so 0 + 1 = 1 is asked for. The second names 7, which
    // wins over 1 + 1 = 2.
    expect(fetch.mock.calls.map(([{ cursor, nextPage }]) => [cursor, nextPage])).toEqual([
      [undefined, 0],
      ['b', 1],
      ['c', 7],
    ])
    expect(actions.getState().data).toMatchObject([
      { itemId: 'dress', likes: 2, offersTo: again.offersTo },
      { itemId: 'bag' },
    ])
  })

  it('is not touched by the late answer of the marketplace before', async () => {
    const { poshmark, depop } = fakeEngine().handlers
    poshmark.getEligibleItemsToOffer.mockReturnValue(from(after(400, pageOf([likedItem('dress')]))))
    depop.getEligibleItemsToOffer.mockReturnValue(of(pageOf([likedItem('bag')])))
    open('poshmark')
    await pass(300)
    open('depop')
    await pass(200)
    // This is 500 ms into the test: poshmark's answer came at 400 and was ignored, and depop's
    // fetch, asked for at 300, is due at 550.
    expect(actions.getState()).toMatchObject({ isLoading: true, data: [] })
    await pass(50)
    expect(actions.getState()).toMatchObject({ isLoading: false, data: [{ itemId: 'bag' }] })
  })

  it('is asked for at each opening until it has come', async () => {
    const { getEligibleItemsToOffer: fetch } = fakeEngine().handlers.poshmark
    fetch.mockReturnValueOnce(throwError(() => new TralixError('Down'))).mockReturnValue(of(pageOf([])))
    const errors = []
    for (let opening = 0; opening < 3; opening++) {
      open('poshmark')
      await pass(250)
      errors.push(actions.getState().error)
    }
    // The failed first opening is forgotten, so the second asks again. Its page is empty but
    // counts as come, so the third fetches nothing.
    expect(errors).toEqual(['Down', '', ''])
    expect(fetch).toHaveBeenCalledTimes(2)
  })
})

describe("the form's defaults", () => {
  it("are never another marketplace's, whether its load or its save comes late", async () => {
    const { client, request, initializeForm } = fakeEngine()
    request.mockImplementationOnce(() => after(100, { data: { percentageOff: 40 } }))
    open('poshmark')
    request.mockImplementationOnce(() => after(100, {}))
    client.saveFormDefaults({
      formValues: { ...BUILT_IN, offerPriceBasedOn: 'tralixPrice', percentageOff: 50 },
      initializeForm,
    })
    request.mockResolvedValueOnce({ data: { percentageOff: 25, offerPriceBasedOn: '' } })
    open('depop')
    await pass(100)
    // By now poshmark's save has ended too, but depop is open, so the form keeps depop's 25. The
    // stored '' has given way to 'tralixPrice'.
    expect(initializeForm).toHaveBeenLastCalledWith({ ...BUILT_IN, percentageOff: 25 })

    request.mockRejectedValueOnce(new TralixError('Down'))
    open('grailed')
    await pass(0)
    expect(initializeForm).toHaveBeenLastCalledWith(BUILT_IN)
    expect(actions.getState().defaultValues.errors).toBe('Down')
  })

  it('are not kept for the next seller when a save ends after the log-out', async () => {
    const { client, request, initializeForm } = fakeEngine()
    request.mockImplementationOnce(() => after(100, {}))
    client.saveFormDefaults({ formValues: { countryCode: 'US', percentageOff: 50 }, initializeForm })
    actions.reset()
    await pass(100)
    // The end of the save still writes isSaving, so an entry may exist, but it must hold no
    // values.
    expect(actions.getState().defaultValues.formValues.ebay?.values).toBeUndefined()
  })
})

describe('the watch', () => {
  const TWENTY_MINUTES = 1_200_000

  it('counts every twenty minutes, outlasts a failure, and rests while its marketplace is open', async () => {
    const { client, handlers } = fakeEngine()
    const fetch = handlers.grailed.getEligibleItemsToOffer
    fetch
      .mockReturnValueOnce(of(pageOf([likedItem('dress'), likedItem('bag')])))
      .mockReturnValueOnce(throwError(() => new TralixError('Down')))
      .mockReturnValue(of(pageOf([likedItem('bag')])))
    const watch = client.watchEligibleItems$('grailed').subscribe()
    const totals = []
    for (const wait of [2001, TWENTY_MINUTES, TWENTY_MINUTES]) {
      await pass(wait)
      totals.push(actions.getState().totalByMarketplace.grailed)
    }
    actions.setActiveMarketplace('grailed')
    actions.setIsInSendOfferScreen(true)
    await pass(TWENTY_MINUTES)
    watch.unsubscribe()

    // The failed second count leaves the 2 of the first in place.
    expect(totals).toEqual([2, 2, 1])
    // A fourth call would have been answered as well, so it is the number of calls that shows the
    // watch at rest.
    expect(fetch).toHaveBeenCalledTimes(3)
  })

  it.each(['ebay', 'mercari', 'depop'] as const)(
    'never asks eBay, Mercari or where nobody is connected: %s',
    async (id) => {
      const { client, handlers } = fakeEngine()
      // Only depop loses its connection. The other two stay connected and still must not be asked.
      connectionActions.disconnectMarketplace({ marketplaceID: 'depop' })
      client.watchEligibleItems$(id).subscribe()
      await pass(TWENTY_MINUTES)
      expect(handlers[id].getEligibleItemsToOffer).not.toHaveBeenCalled()
      expect(actions.getState().totalByMarketplace).toEqual({ [id]: 0 })
    },
  )
})
