/*
 * Changes the state of the send-offers screens: loaded items, selection, totals, form defaults and
 * the batch. Simple changes merge a few fields into the store, while nested ones go through
 * recipes that edit a working copy. Selected identifiers must belong to loaded items, so the
 * actions that replace or remove items adjust the selection in the same step.
 */
import { differenceBy, union, unionBy, uniq, xor } from 'es-toolkit'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { batchActions, emptied } from './batchActions'
import { sendOfferSelectors } from './sendOfferSelectors'
import {
  action,
  type CancelPopupMode,
  type FormDefaults,
  getDefaultSendOffersState,
  type Pagination,
  sendOffersState,
} from './sendOffersState'

const { getState, setState } = sendOffersState

const idOf = ({ id }: { id: string }) => id

export const sendOfferActions = {
  getState,

  // The second argument replaces the whole state instead of merging into it.
  reset: () => setState(getDefaultSendOffersState(), true),

  // Totals and the marketplaces' loading marks survive, since a run may still be going on. The
  // batch's items, its errors and the stop flag go back to their defaults.
  resetWhenLeaveTheScreen() {
    const { totalByMarketplace, batch } = getState()
    setState({ ...getDefaultSendOffersState(), totalByMarketplace, batch: emptied(batch) }, true)
  },

  /** Nothing of the list before stays, also when the marketplace is the same. */
  setActiveMarketplace(activeMarketplace: OfferMarketplace) {
    const { data, pagination, selectedItems } = getDefaultSendOffersState()
    setState({ activeMarketplace, data, pagination, selectedItems })
  },

  setIsLoading: (isLoading: boolean) => setState({ isLoading }),
  setError: (error: string) => setState({ error }),
  setIsInSendOfferScreen: (isInSendOfferScreen: boolean) => setState({ isInSendOfferScreen }),
  setCancelPopupMode: (cancelPopupMode: CancelPopupMode | null) => setState({ cancelPopupMode }),

  updatePagination: action(({ pagination }, change: Partial<Pagination>) =>
    Object.assign(pagination, change),
  ),
  resetPagination: () => setState({ pagination: getDefaultSendOffersState().pagination }),

  /** A feed of likes names an item once for each buyer: an item that is held keeps its place and gains the buyers. */
  pushData(page: EligibleItemToOffer[]) {
    const items = new Map(getState().data.map((item) => [item.itemId, item]))
    for (const item of page) {
      const first = items.get(item.itemId) ?? item
      const offersTo = unionBy(first.offersTo, item.offersTo, idOf)
      // Held with buyers A and B and 2 likes, then named again with B and C, an item ends with A,
      // B and C and 3 likes. A higher count that is already held stays.
      items.set(item.itemId, { ...first, offersTo, likes: Math.max(first.likes, offersTo.length) })
    }
    setState({ data: [...items.values()] })
  },

  removeOfferedItems: (itemIds: string[]) =>
    setState(({ data, selectedItems }) => ({
      data: data.filter(({ itemId }) => !itemIds.includes(itemId)),
      selectedItems: selectedItems.filter((itemId) => !itemIds.includes(itemId)),
    })),

  /** A held item keeps the errors of its results, the newest first, and loses the buyers whom they reached. */
  addOfferErrors: action(({ data }, results: { item: EligibleItemToOffer; error?: string }[]) => {
    for (const { item, error } of results) {
      // Matched by listing, not by item identifier. A result whose item has left the list is
      // passed over.
      const held = data.find(({ listingId }) => listingId === item.listingId)
      if (!held) continue
      // The new error goes in front and its older copy is dropped: B added to A, B gives B, A. The
      // buyers stay, so they can be offered to again.
      if (error) held.errors = uniq([error, ...held.errors])
      else held.offersTo = differenceBy(held.offersTo, item.offersTo, idOf)
    }
  }),

  // Takes the identifier out if it is there, and otherwise adds it at the end, which keeps the
  // order of selection.
  toggleItemSelected: ({ itemId }: EligibleItemToOffer) =>
    setState(({ selectedItems }) => ({ selectedItems: xor(selectedItems, [itemId]) })),

  toggleSelectAll: () =>
    setState((state) => {
      // Items picked earlier keep their places and the rest follow: with b selected out of a, b,
      // c, the result is b, a, c.
      const all = state.data.map(({ itemId }) => itemId)
      return {
        selectedItems: sendOfferSelectors.isSelectedAllItems(state) ? [] : union(state.selectedItems, all),
      }
    }),

  resetSelectedItems: () => setState({ selectedItems: [] }),

  setMarketplaceTotal: action(({ totalByMarketplace }, marketplaceId: OfferMarketplace, total: number) => {
    totalByMarketplace[marketplaceId] = total
  }),

  decreaseMarketplaceTotal: action(({ totalByMarketplace }, marketplaceId: OfferMarketplace, by: number) => {
    // An unknown total counts as zero and the result never falls below it: 3 less 5 gives 0.
    totalByMarketplace[marketplaceId] = Math.max(0, (totalByMarketplace[marketplaceId] ?? 0) - by)
  }),

  defaultValues: {
    update: action(
      ({ defaultValues: { formValues } }, marketplaceId: OfferMarketplace, change: FormDefaults) => {
        // Fields that the change leaves out keep their values, so a loading mark can change
        // without losing the loaded form.
        formValues[marketplaceId] = { ...formValues[marketplaceId], ...change }
      },
    ),
    setErrors: action(({ defaultValues }, errors: string) => {
      defaultValues.errors = errors
    }),
  },

  batch: batchActions,
}
