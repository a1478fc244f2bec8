/*
 * Explains two things about items with more than one unit: that they cannot be marked as sold
 * here, and how long their listings are kept.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Txt } from '#/components/BaseElements/Txt'
import { usePopupActions } from '#/components/Popup/popupContexts'

/**
 * Has no button of its own, unlike the view below, whose button closes the popup.
 */
export function MarkAsSoldMQAlert() {
  return (
    <>
      <Txt.Title role="heading" align="center">
        Mark as Sold is not supported for this item
      </Txt.Title>
      <Txt align="center">This item has more than one unit. Please mark it as sold on our website.</Txt>
    </>
  )
}

export function MQEducational() {
  const { removeView } = usePopupActions()
  return (
    <>
      <Txt.Heading role="heading">Multi Quantity Items</Txt.Heading>
      <Txt>Marketplaces that support multi quantity keep your listing until every unit is sold.</Txt>
      <Txt>
        On the others, the item is kept as listed until it's out of stock on marketplaces that support multi
        quantity.
      </Txt>
      <Btn primary text="Got it" onPress={removeView} />
    </>
  )
}
