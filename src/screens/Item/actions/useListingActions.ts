/*
 * Builds the menu entries of one listing and filters them to those that can start now. Most
 * entries hand a ListingAction to the dispatcher, some after a confirming popup; viewing the
 * listing and marking it as sold go their own ways. The caller names the entries it wants and
 * their order, and the returned function adds the settling ones and drops what is closed.
 */
import { pick } from 'es-toolkit'
import { openLink } from '#/components/messages/openLink'
import type { ItemActionName, ItemActions } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { Logger } from '#/core/context/Logger'
import { isWebAddress } from '#/core/links/isWebAddress'
import { useIsActionRunning } from '#/item/listing/runningActions'
import { useItemSelectors } from '#/item/store/itemContexts'
import { isUnsettled } from '#/model/listing/listingState'
import { about } from './actionPopups'
import {
  type ActionPlace,
  delist,
  delistRelist,
  list,
  markAsListed,
  markAsNotListed,
  relist,
} from './listingActions'
import { useActionDispatcher } from './useActionDispatcher'
import { useMarkAsSoldAction } from './useMarkAsSoldAction'

/** Shopify's listings are put up and taken down on the website. */
const ON_SHOPIFY: readonly ItemActionName[] = ['markAsSold', 'markAsNotListed', 'viewListing']

/**
 * The seller's own statements of whether the listing is up, offered even when the caller did not
 * name them.
 */
const SETTLING = ['markAsListed', 'markAsNotListed'] as const

/**
 * Gives the function that offers those of the named actions on a listing that can be started now, in that order.
 * Where the app cannot know what is true, the actions by which the seller says so follow them.
 */
export function useListingActions(marketplaceID: string, place: ActionPlace) {
  const dispatch = useActionDispatcher(marketplaceID, place)
  const { setView } = usePopupActions()
  const store = useItemSelectors()
  // While an action runs on this listing, isOpen turns down every entry, so the menu comes out
  // empty.
  const isRunning = useIsActionRunning(store.item()?.itemID, marketplaceID)
  const listing = store.listing(marketplaceID)
  const settling = listing && isUnsettled(listing, marketplaceID) ? SETTLING : []

  const actions = {
    ...useMarkAsSoldAction(marketplaceID),
    listItemAction: () => dispatch(list),
    relistItemAction: () => dispatch(relist),
    delistRelist: () => dispatch(delistRelist),
    delist: () =>
      setView({
        view: 'confirmDelist',
        props: { ...about(marketplaceID), onDelist: () => dispatch(delist) },
      }),
    markAsListed: (marked) => void dispatch(markAsListed(marked)),
    markAsNotListed() {
      const onConfirm = () => void dispatch(markAsNotListed)
      // In the overview the press takes effect at once; in the form a popup asks first.
      if (place === 'overview') return onConfirm()
      setView({ view: 'confirmMarkAsNotListed', props: { ...about(marketplaceID), onConfirm } })
    },
    viewListing() {
      // A stored address that is absent or not a web address opens nothing and leaves a warning in
      // the log.
      if (listing?.listingURL && isWebAddress(listing.listingURL)) return openLink(listing.listingURL)
      Logger().warn("Item is listed but doesn't have listingURL", { listing: JSON.stringify(listing) })
    },
  } satisfies ItemActions

  // For Shopify, ['delist', 'viewListing'] leaves only viewListing. A new item has no open entry
  // on any marketplace.
  const isOpen = (name: ListingActionName) =>
    !store.isNewItem() && !isRunning && (marketplaceID !== 'shopify' || ON_SHOPIFY.includes(name))

  // A name given by both lists yields one entry, at its first place: ['delist', 'markAsNotListed']
  // on an unsettled listing gives delist, markAsNotListed, markAsListed. An action missing from
  // the object, as markAsSold may be, is simply skipped by pick.
  return <Name extends ListingActionName>(names: readonly Name[]): Partial<Pick<typeof actions, Name>> =>
    pick(actions, [...names, ...settling].filter(isOpen))
}

export type ListingActionName = Exclude<ItemActionName, 'createTemplate' | 'delistAll' | 'copyItemAction'>
