/*
 * Draws the bar under a marketplace's form according to the listing's status. A status with an
 * entry in the button table gets the save button, one main action and a menu; the others get a
 * waiting bar with a progress text or a disabled button. Both take their handlers from `offer`,
 * which is given action names and returns the handlers under those names.
 */
import type { ReactNode } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { BottomBar } from '#/components/layout/BottomBar'
import { Alert } from '#/components/messages/Alert'
import { ShopifyAlert } from '#/components/messages/ShopifyAlert'
import type { ItemActions } from '#/components/Popup/PopupViewProps'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { ListingStatusKey } from '#/model/item/ListingStatus'
import { SaveButton } from '../../form/SaveButton'
import { SaveFailure } from '../../form/SaveFailure'
import { type ListingActionName, useListingActions } from '../useListingActions'
import { MoreActionsButton } from './MoreActionsButton'
import { StoredAttemptMessages } from './StoredAttemptMessages'

interface Buttons {
  text: string
  main: 'listItemAction' | 'relistItemAction' | 'delist'
  more: ListingActionName[]
}

/**
 * A status without an entry here falls through to the waiting bar. Entries here win over the
 * progress texts below, so a status belongs in one table only.
 */
const BUTTONS_BY_STATUS: Partial<Record<ListingStatusKey, Buttons>> = {
  notListed: { text: 'List', main: 'listItemAction', more: ['markAsListed'] },
  listed: { text: 'Delist', main: 'delist', more: ['markAsSold', 'markAsNotListed', 'viewListing'] },
  delisted: { text: 'Relist', main: 'relistItemAction', more: ['markAsListed'] },
}

/** The bar under a marketplace's form. */
export function Actions({ marketplaceID }: { marketplaceID: string }) {
  const store = useItemSelectors()
  const offer = useListingActions(marketplaceID, 'form')
  // Stands after the hooks, which must run in the same order on every render.
  if (!store.listing(marketplaceID)) return null

  const status = store.listingStatus(marketplaceID)
  const buttons = BUTTONS_BY_STATUS[status]
  const shopifyAlert = marketplaceID === 'shopify' && <ShopifyAlert status={status} />
  if (!buttons)
    return (
      <WaitingBar marketplaceID={marketplaceID} status={status} notice={shopifyAlert} settling={offer([])} />
    )
  // Undefined if the action is not on offer now, and the main button is then disabled.
  const onPress = offer([buttons.main])[buttons.main]

  const notice = (
    <>
      {shopifyAlert}
      {store.isNewItem() && <Alert error text="Please save your item first" />}
      <SaveFailure />
      <StoredAttemptMessages marketplaceID={marketplaceID} />
    </>
  )
  // The main button's test ID is made from its text, so "Relist" gives "relist-btn" and a new
  // wording changes the ID too.
  return (
    <BottomBar notice={notice}>
      <SaveButton activeFormID={marketplaceID} />
      <Btn
        primary
        fill
        text={buttons.text}
        testID={`${buttons.text.toLowerCase()}-btn`}
        disabled={!onPress}
        onPress={onPress}
      />
      <MoreActionsButton marketplaceID={marketplaceID} actions={offer(buttons.more)} />
    </BottomBar>
  )
}

const BEING_LISTED = 'This item is being listed...'
const BEING_DELISTED = 'This item is being delisted...'

/**
 * The statuses of waiting and of running share a text. One that is missing here, and has no
 * buttons either, shows the disabled button.
 */
const PROGRESS_BY_STATUS: Partial<Record<ListingStatusKey, string>> = {
  queue: BEING_LISTED,
  listing: BEING_LISTED,
  queueDelisting: BEING_DELISTED,
  delisting: BEING_DELISTED,
  soldDelisting: BEING_DELISTED,
}

interface WaitingProps {
  marketplaceID: string
  status: ListingStatusKey
  notice: ReactNode
  settling: ItemActions
}

function WaitingBar({ marketplaceID, status, notice, settling }: WaitingProps) {
  const progress = PROGRESS_BY_STATUS[status]
  // With nothing on offer, both the menu and the hint that goes with it are left out.
  const canSettle = Object.keys(settling).length > 0
  // While something is in progress the hint tells how to settle it by hand. Otherwise the messages
  // stored from an attempt take its place.
  const wayOut = progress ? (
    <Alert
      warning
      text={`If this does not end, check on ${marketplaceNames(marketplaceID)} and mark the item as listed or not listed.`}
    />
  ) : (
    <StoredAttemptMessages marketplaceID={marketplaceID} />
  )
  return (
    <BottomBar
      notice={
        <>
          {notice}
          {canSettle && wayOut}
        </>
      }
    >
      {progress ? (
        <Alert blue fill iconName="info-circle" text={progress} />
      ) : (
        <Btn primary fill disabled text="More options coming soon." />
      )}
      {canSettle && <MoreActionsButton marketplaceID={marketplaceID} actions={settling} />}
    </BottomBar>
  )
}
