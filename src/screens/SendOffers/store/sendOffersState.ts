import { createNextState } from '@reduxjs/toolkit'
import { createStore, useStore } from 'zustand'
import { useShallow } from 'zustand/react/shallow'
import type { EligibleItemsPage, EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import type { OfferFormValues } from '#/marketplaces/offers/TralixOffer'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'

type ByMarketplace<Value> = Partial<Record<string, Value>>

export interface BatchMarketplaceStatus {
  marketplaceId: OfferMarketplace
  status: 'idle' | 'loading' | 'completed'
  listingURL: string
  error?: string
}

export interface BatchItem {
  item: EligibleItemToOffer
  /** How many of its results came back without an error. */
  completed: number
  /** On how many marketplaces it is being offered. */
  total: number
  marketplaces: ByMarketplace<BatchMarketplaceStatus>
}

/** What the status screen shows of the running or last bulk send. */
export interface Batch {
  marketplaces: ByMarketplace<{ isLoading: boolean }>
  /** By item identifier, in the order of selection. */
  items: Record<string, BatchItem>
  stopExecution: boolean
  /** Why the send did not start. */
  errors: string
  itemError: { title: string; error: string } | null
}

export interface FormDefaults {
  /** As last loaded or saved. */
  values?: OfferFormValues
  isLoading?: boolean
  loadFailed?: boolean
  isSaving?: boolean
}

export type Pagination = Partial<EligibleItemsPage['meta']> & {
  /** The page to fetch next. */
  currentPage: number
  hasMoreItems: boolean
}

export type CancelPopupMode = 'cancel' | 'leave'

export interface SendOffersState {
  activeMarketplace: OfferMarketplace
  defaultValues: { formValues: ByMarketplace<FormDefaults>; errors: string }
  /** The active marketplace's liked items as far as they are loaded, each item once. */
  data: EligibleItemToOffer[]
  isLoading: boolean
  /** Why the last page did not load. */
  error: string
  pagination: Pagination
  /** Identifiers of items in `data`, in the order of selection. What is sent is thus what the cards show. */
  selectedItems: string[]
  isInSendOfferScreen: boolean
  totalByMarketplace: ByMarketplace<number>
  batch: Batch
  cancelPopupMode: CancelPopupMode | null
}

export const getDefaultSendOffersState = (): SendOffersState => ({
  activeMarketplace: 'ebay',
  defaultValues: { formValues: {}, errors: '' },
  data: [],
  isLoading: false,
  error: '',
  pagination: { currentPage: 0, hasMoreItems: false },
  selectedItems: [],
  isInSendOfferScreen: false,
  totalByMarketplace: {},
  batch: { marketplaces: {}, items: {}, stopExecution: false, errors: '', itemError: null },
  cancelPopupMode: null,
})

/** Lives in a module, since a send and the counts outlast the tab. It changes through `sendOfferActions` alone. */
export const sendOffersState = createStore(getDefaultSendOffersState)

/** Makes an action of a recipe that edits a working copy of the state. */
export function action<Args extends unknown[]>(recipe: (state: SendOffersState, ...args: Args) => unknown) {
  return (...args: Args) =>
    sendOffersState.setState((state) => createNextState(state, (draft) => void recipe(draft, ...args)), true)
}

/** Draws the caller again only when what it selects changes under a shallow comparison. */
export function useSendOffersState<Value>(selector: (state: SendOffersState) => Value): Value {
  return useStore(sendOffersState, useShallow(selector))
}
