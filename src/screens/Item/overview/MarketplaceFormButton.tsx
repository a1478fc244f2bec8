/*
 * Builds the overview's row for one marketplace, with or without a menu and navigation. Both kinds
 * of row take their logo, badges and status from the same hook, so they look alike. The menu is
 * chosen in two steps: the listing status picks a list of action names, and useListingActions
 * turns the names into the actions to offer.
 */
import { FormListingStatusBadge } from '#/components/messages/statusBadges'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { LogoState } from '#/components/pictures/MarketplaceLogo'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useIsActionRunning } from '#/item/listing/runningActions'
import { useItemSelectors } from '#/item/store/itemContexts'
import { getBetaMarketplaceFlagForMobile } from '#/marketplaces/connections/availability'
import type { ListingStatusKey } from '#/model/item/ListingStatus'
import { BetaBadge } from '#/screens/Connections/BetaBadge'
import { type ListingActionName, useListingActions } from '../actions/useListingActions'
import { OverviewRow } from './OverviewRow'
import { ThreeDots } from './ThreeDots'

/**
 * Partial, because a status may have no entry; every lookup has to allow for undefined.
 */
type ByStatus<Value> = Partial<Record<ListingStatusKey, Value>>

/**
 * Statuses under way, such as queue or delisting, have no entry, so no action can be started from
 * the menu while they last.
 */
const MENUS: ByStatus<ListingActionName[]> = {
  notListed: ['listItemAction', 'markAsListed'],
  listed: ['markAsSold', 'delistRelist', 'delist', 'markAsNotListed'],
  delisted: ['relistItemAction', 'markAsListed'],
}

/** Without the marketplace's identifier of a listing, there is no way to take it down. */
const NEEDS_LISTED_ID: ListingActionName[] = ['delistRelist', 'delist']

const LOGO_STATES: ByStatus<LogoState> = {
  listed: 'listed',
  queue: 'busy',
  listing: 'busy',
  queueDelisting: 'busy',
  delisting: 'busy',
  soldDelisting: 'busy',
  error: 'failed',
}

interface OfMarketplace {
  marketplaceID: string
}

/**
 * hasMenu is decided by the caller for the whole page. When it is false, ThreeDotsActions is not
 * mounted and its hooks do not run.
 */
export function MarketplaceFormButton({ marketplaceID, hasMenu }: OfMarketplace & { hasMenu: boolean }) {
  const { navigate } = useAppNavigation()
  return (
    <OverviewRow
      {...useListingLook(marketplaceID)}
      menu={hasMenu && <ThreeDotsActions marketplaceID={marketplaceID} />}
      onPress={() => navigate('MarketplaceForm', { marketplaceID })}
    />
  )
}

/**
 * Has neither menu nor onPress, so the row shows the status without leading to a form.
 */
export function UnsupportedMarketplaceRow({ marketplaceID }: OfMarketplace) {
  return <OverviewRow {...useListingLook(marketplaceID)} />
}

function useListingLook(marketplaceID: string) {
  const store = useItemSelectors()
  const status = store.listingStatus(marketplaceID)
  const isRunning = useIsActionRunning(store.item()?.itemID, marketplaceID)
  const isBeta = Boolean(getBetaMarketplaceFlagForMobile(marketplaceID, useCountryCode()))
  // A running action wins over the stored status: a listed item whose delisting has just begun
  // shows busy, not listed. A status without an entry, such as notListed, leaves the logo state
  // undefined.
  return {
    marketplaceID,
    logoState: isRunning ? 'busy' : LOGO_STATES[status],
    underName: isBeta && <BetaBadge marketplaceID={marketplaceID} />,
    badge: <FormListingStatusBadge status={status} testID={`${marketplaceID}-listing-status`} />,
  }
}

function ThreeDotsActions({ marketplaceID }: OfMarketplace) {
  const offer = useListingActions(marketplaceID, 'overview')
  const store = useItemSelectors()
  const status = store.listingStatus(marketplaceID)
  const listedID = store.listing(marketplaceID)?.listedID
  // For a listed item without a listedID this leaves markAsSold and markAsNotListed; with one, all
  // four names stay. A status without a menu gives an empty list, so offer always receives an
  // array.
  const names = MENUS[status]?.filter((name) => listedID || !NEEDS_LISTED_ID.includes(name)) ?? []
  return <ThreeDots marketplaceID={marketplaceID} status={status} actions={offer(names)} />
}
