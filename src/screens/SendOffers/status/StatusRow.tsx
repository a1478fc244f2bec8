import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Badge } from '#/components/messages/Badge'
import { openLink } from '#/components/messages/openLink'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderLineStyles, TOUCH_TARGET } from '#/components/theme'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import { ItemPicture } from '../ItemPicture'
import { sendOfferActions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { type BatchItem, useSendOffersState } from '../store/sendOffersState'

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
      onPress={() =>
        navigate('Item', { itemID: itemId, title, refreshInventory: true, screen: 'MarketplaceFormSelector' })
      }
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
  if (entry?.status !== 'completed') return <Badge>{`${completed} / ${total}`}</Badge>

  const { error, listingURL } = entry
  if (error)
    return (
      <ClickableViewComponent
        accessibilityLabel={`Display errors for the item ${item.title} on ${marketplaceId}`}
        hitSlop={BADGE_SLOP}
        onPress={() => sendOfferActions.batch.setItemError({ title: item.title, error })}
      >
        <Badge color="danger">error</Badge>
      </ClickableViewComponent>
    )

  const sent = (
    <Badge color="success" testID={`${marketplaceId} offered success`}>
      sent
    </Badge>
  )
  if (!listingURL) return sent
  return (
    <ClickableViewComponent
      accessibilityLabel={`View listing offered on ${marketplaceId}`}
      hitSlop={BADGE_SLOP}
      onPress={() => openLink(listingURL)}
    >
      {sent}
    </ClickableViewComponent>
  )
}

const BADGE_SLOP = 12

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } })
