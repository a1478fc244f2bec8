import type { ReactNode } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { BottomBar } from '#/components/layout/BottomBar'
import { Alert } from '#/components/messages/Alert'
import { ShopifyAlert } from '#/components/messages/ShopifyAlert'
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

const BUTTONS_BY_STATUS: Partial<Record<ListingStatusKey, Buttons>> = {
  notListed: { text: 'List', main: 'listItemAction', more: ['markAsListed'] },
  listed: { text: 'Delist', main: 'delist', more: ['markAsNotListed', 'viewListing'] },
  delisted: { text: 'Relist', main: 'relistItemAction', more: ['markAsListed'] },
}

/** The bar under a marketplace's form. */
export function Actions({ marketplaceID }: { marketplaceID: string }) {
  const store = useItemSelectors()
  const offer = useListingActions(marketplaceID, 'form')
  if (!store.listing(marketplaceID)) return null

  const status = store.listingStatus(marketplaceID)
  const buttons = BUTTONS_BY_STATUS[status]
  const shopifyAlert = marketplaceID === 'shopify' && <ShopifyAlert status={status} />
  if (!buttons) return <WaitingBar status={status} notice={shopifyAlert} />
  const onPress = offer([buttons.main])[buttons.main]

  const notice = (
    <>
      {shopifyAlert}
      {store.isNewItem() && <Alert error text="Please save your item first" />}
      <SaveFailure />
      <StoredAttemptMessages marketplaceID={marketplaceID} />
    </>
  )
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

function WaitingBar({ status, notice }: { status: ListingStatusKey; notice: ReactNode }) {
  return (
    <BottomBar notice={notice}>
      {status === 'queue' || status === 'listing' ? (
        <Alert blue fill iconName="info-circle" text="This item is being listed..." />
      ) : (
        <Btn primary fill disabled text="More options coming soon." />
      )}
    </BottomBar>
  )
}
