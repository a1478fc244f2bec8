/*
 * Draws one item of the batch: picture, title and how its offer stands on the active marketplace.
 * Until a result is in, the row shows a count. After that it shows either an error that opens the
 * popup through the store or a success that opens the listing. The title turns into a link to the
 * item's screen once no run is going on.
 */
import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { Badge } from '#/components/messages/Badge'
import { openLink } from '#/components/messages/openLink'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderLineStyles, colors, sizes, TOUCH_TARGET } from '#/components/theme'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import { ItemPicture } from '../ItemPicture'
import { PressableBlock } from '../PressableBlock'
import { sendOfferActions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { type BatchItem, useSendOffersState } from '../store/sendOffersState'

/**
 * The store's updates keep the objects of untouched items, so a result redraws the rows it
 * concerns and the memo skips the others.
 */
export const StatusRow = memo(function StatusRow({ batchItem }: { batchItem: BatchItem }) {
  return (
    <Container horizontal alignItems="center" gap="x3" paddingV="x3" style={borderLineStyles.topOnly}>
      <ItemPicture item={batchItem.item} size={50} />
      <ItemTitle item={batchItem.item} />
      <StatusInfo batchItem={batchItem} />
    </Container>
  )
})

/** Opening the item leaves the tab, so it waits for the end of the run. */
function ItemTitle({ item: { itemId, title } }: { item: EligibleItemToOffer }) {
  const { navigate } = useAppNavigation()
  const isSending = useSendOffersState(sendOfferSelectors.batch.isLoading)
  const navigateToItemScreen = () =>
    navigate('Item', { itemID: itemId, title, refreshInventory: true, screen: 'MarketplaceFormSelector' })

  // Plain text during a run, with nothing to press. This looks at the runs of all marketplaces,
  // not just the active one.
  if (isSending)
    return (
      <Txt fill numberOfLines={1}>
        {title}
      </Txt>
    )
  return (
    <ClickableViewComponent
      accessibilityLabel={`Edit ${title}`}
      fill
      justifyContent="center"
      minHeight={TOUCH_TARGET}
      onPress={navigateToItemScreen}
    >
      <Txt numberOfLines={1} style={styles.link}>
        {title}
      </Txt>
    </ClickableViewComponent>
  )
}

function StatusInfo({ batchItem: { item, marketplaces, completed, total } }: { batchItem: BatchItem }) {
  const marketplaceId = useSendOffersState(sendOfferSelectors.activeMarketplace)
  const entry = marketplaces[marketplaceId]
  // An item without an entry for the active marketplace ends up here too. The count covers every
  // marketplace of the item: offered on two, with one success elsewhere and none here yet, it
  // reads 1 / 2.
  if (entry?.status !== 'completed') return <Badge>{`${completed} / ${total}`}</Badge>

  const { error, listingURL } = entry
  // The error is checked before success, because an item with one good and one failed result is
  // completed and still holds its error.
  if (error) {
    // Filling the item error in the store is what opens the popup. The block and its icon share
    // this handler, so either can be pressed.
    const showError = () => sendOfferActions.batch.setItemError({ title: item.title, error })
    const label = `Display errors for the item ${item.title} on ${marketplaceId}`
    return (
      <PressableBlock style={styles.status} onPress={showError}>
        <Badge color="danger">error</Badge>
        <Icon
          name="info-circle"
          size={16}
          color={colors.error}
          accessibilityLabel={label}
          onPress={showError}
        />
      </PressableBlock>
    )
  }

  // Without a listing address the block is disabled and the icon left out, so this is not reached
  // with nothing to open.
  const showListing = () => openLink(listingURL)
  const label = `View listing offered on ${marketplaceId}`
  return (
    <PressableBlock disabled={!listingURL} style={styles.status} onPress={showListing}>
      <Badge color="success" testID={`${marketplaceId} offered success`}>
        sent
      </Badge>
      {listingURL ? (
        <Icon
          name="external-link"
          size={16}
          color={colors.blackLightPlus1}
          accessibilityLabel={label}
          onPress={showListing}
        />
      ) : null}
    </PressableBlock>
  )
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  status: { flexDirection: 'row', alignItems: 'center', gap: sizes.x2, minHeight: TOUCH_TARGET },
})
