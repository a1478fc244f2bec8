import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { action, type Batch, getDefaultSendOffersState } from './sendOffersState'

/** A run outlives the screens, and its marketplace's cards stay locked for as long as it goes on. */
export const emptied = ({ marketplaces }: Batch): Batch => ({
  ...getDefaultSendOffersState().batch,
  marketplaces,
})

/** Nothing once the batch has been emptied under a run. */
const entryOf = (batch: Batch, { itemId, marketplaceId }: EligibleItemToOffer) =>
  batch.items[itemId]?.marketplaces[marketplaceId]

export const batchActions = {
  reset: action((state) => {
    state.batch = emptied(state.batch)
    state.cancelPopupMode = null
  }),

  setMarketplaceIsLoading: action(({ batch }, marketplaceId: OfferMarketplace, isLoading: boolean) => {
    batch.marketplaces[marketplaceId] = { isLoading }
  }),

  setErrors: action(({ batch }, errors: string) => {
    batch.errors = errors
  }),

  stop: action(({ batch }) => {
    batch.stopExecution = true
  }),

  initializeItems: action(
    (
      { batch },
      { marketplaceId, items }: { marketplaceId: OfferMarketplace; items: EligibleItemToOffer[] },
    ) => {
      for (const item of items) {
        const batchItem = batch.items[item.itemId] ?? { item, completed: 0, total: 0, marketplaces: {} }
        batchItem.marketplaces[marketplaceId] = { marketplaceId, status: 'idle', listingURL: item.listingUrl }
        batchItem.total = Object.keys(batchItem.marketplaces).length
        batch.items[item.itemId] = batchItem
      }
    },
  ),

  setItemsAsLoading: action(({ batch }, items: EligibleItemToOffer[]) => {
    for (const item of items) {
      const entry = entryOf(batch, item)
      if (entry) entry.status = 'loading'
    }
  }),

  /** An item that reached only some of its buyers has two results: it counts as completed, and keeps the error. */
  setItemsAsCompleted: action(({ batch }, results: { item: EligibleItemToOffer; error?: string }[]) => {
    for (const { item, error } of results) {
      const batchItem = batch.items[item.itemId]
      const entry = entryOf(batch, item)
      if (!batchItem || !entry) continue
      entry.status = 'completed'
      if (error) entry.error = error
      else batchItem.completed += 1
    }
  }),

  setItemError: action(({ batch }, itemError: Batch['itemError']) => {
    batch.itemError = itemError
  }),
}
