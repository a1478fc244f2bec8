/*
 * Reads the store's state for the list and status screens and derives what they show, such as the
 * selected items, the progress text and the outcome of a run. Some selectors build a new array on
 * each call and rely on the hook's shallow comparison to avoid needless redraws. Whether a run is
 * going on is asked across all marketplaces, but item errors are read for the active one.
 */
import type { BatchItem, SendOffersState as State } from './sendOffersState'

/**
 * Undefined until something has been stored for the marketplace, which is why its readers turn the
 * result into a boolean.
 */
const activeDefaults = (state: State) => state.defaultValues.formValues[state.activeMarketplace]

const batchItems = ({ batch }: State) => Object.values(batch.items)

const isSending = ({ batch }: State) => Object.values(batch.marketplaces).some((run) => run?.isLoading)

const hadItemErrors = (state: State) =>
  batchItems(state).some(({ marketplaces }) => marketplaces[state.activeMarketplace]?.error)

const hadErrors = (state: State) => state.batch.errors !== '' || hadItemErrors(state)

/**
 * A failed result does not raise the completed count, so an item whose one result is an error
 * stays short of its total.
 */
const isDone = ({ completed, total }: BatchItem) => completed >= total

export const sendOfferSelectors = {
  activeMarketplace: (state: State) => state.activeMarketplace,

  /** The empty text while no likes wait anywhere. */
  marketplaceWithEligibleItems: (state: State) =>
    Object.entries(state.totalByMarketplace).find(([, total]) => total)?.[0] ?? '',

  /** For the active marketplace, its loaded list is the better count. */
  totalByMarketplace: ({ totalByMarketplace, activeMarketplace, isLoading, data }: State) =>
    isLoading || data.length === 0
      ? totalByMarketplace
      : { ...totalByMarketplace, [activeMarketplace]: data.length },

  data: (state: State) => state.data,
  isLoading: (state: State) => state.isLoading,
  error: (state: State) => state.error,
  hasMoreItems: (state: State) => state.pagination.hasMoreItems,

  // Comparing lengths is enough because selected identifiers come from the loaded items without
  // repeats. An empty list does not count as selected.
  isSelectedAllItems: ({ selectedItems, data }: State) =>
    data.length > 0 && selectedItems.length === data.length,
  isItemSelected: (state: State, itemId: string) => state.selectedItems.includes(itemId),
  totalSelectedItems: (state: State) => state.selectedItems.length,
  // Follows the order of selection, not that of the list. An identifier without a loaded item adds
  // nothing.
  selectedItems({ selectedItems, data }: State) {
    const items = new Map(data.map((item) => [item.itemId, item]))
    return selectedItems.flatMap((itemId) => items.get(itemId) ?? [])
  },

  cancelPopupMode: (state: State) => state.cancelPopupMode,

  defaultValues: {
    isLoading: (state: State) => Boolean(activeDefaults(state)?.isLoading),
    loadFailed: (state: State) => Boolean(activeDefaults(state)?.loadFailed),
    isSaving: (state: State) => Boolean(activeDefaults(state)?.isSaving),
    errors: (state: State) => state.defaultValues.errors,
  },

  batch: {
    isLoading: isSending,
    isLoadingInActiveMarketplace: (state: State) =>
      Boolean(state.batch.marketplaces[state.activeMarketplace]?.isLoading),
    isStopping: (state: State) => state.batch.stopExecution,
    items: batchItems,
    itemsCount: (state: State) => batchItems(state).length,
    itemError: (state: State) => state.batch.itemError,
    errors: (state: State) => state.batch.errors,
    hadErrors,
    shouldShowError: (state: State) => !isSending(state) && hadItemErrors(state),
    // Failed items count in the second number only: of three items with one failed, it reads 2/3.
    prettyBatch: (state: State) => `${batchItems(state).filter(isDone).length}/${batchItems(state).length}`,
    batchLabel(state: State) {
      if (isSending(state)) return 'Sending Offers'
      if (hadErrors(state)) return 'Some Errors Found'
      // Reached without errors. The second text appears when the run is over and an item still
      // falls short of its total.
      return batchItems(state).every(isDone) ? 'All Offers Were Sent' : 'Some Offers Were Sent'
    },
  },
}
