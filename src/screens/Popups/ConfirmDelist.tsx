/*
 * Asks before an item is taken off a marketplace, and calls `onDelist` when the seller agrees.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useItemSelectors } from '#/item/store/itemContexts'
import { multiQuantityMessages } from '#/item/validation/multiQuantityMessages'
import { isMqSupportedMarketplace } from '#/model/marketplaces/marketplaces'

export function ConfirmDelist({ marketplaceID, onDelist }: PopupViewProps<'confirmDelist'>) {
  const multiQuantityOn = useIsFlagEnabled('MULTI_QUANTITY_ITEMS')
  const { isMQItem } = useItemSelectors()
  // The note needs all three: the flag is on, the marketplace does not support multi-quantity, and
  // the item is such a one. Since `isMQItem` comes last, the item is looked at only if the first
  // two hold.
  const explains = multiQuantityOn && !isMqSupportedMarketplace(marketplaceID) && isMQItem()

  return (
    <>
      <Txt align="center">When delisting, the item will be taken out the selected marketplace.</Txt>
      {explains && <Alert info iconName="info-circle" text={multiQuantityMessages.delistMQItemMessage} />}
      <Btn primary text="Yes, delist" onPress={onDelist} />
    </>
  )
}
