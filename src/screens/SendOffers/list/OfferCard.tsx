/*
 * Draws one liked item as a card that can be ticked for an offer, with the figures that the form's
 * current values would give. The tick and the lock come from the store, and the percentage and
 * price basis come from the form through `useItem`. The offer badge and the pricing table each
 * call that hook themselves, which keeps the form subscription out of the card. The card must
 * therefore be rendered inside the form's provider.
 */
import { memo } from 'react'
import { useWatch } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { Box } from '#/components/BaseElements/Box'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Badge } from '#/components/messages/Badge'
import { borderRadius, colors, fontSizes, shadow, sizes } from '#/components/theme'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import type { OfferFormValues } from '#/marketplaces/offers/TralixOffer'
import { calculateOfferFigures } from '#/model/offerPrice'
import { ItemPicture } from '../ItemPicture'
import { PressableBlock } from '../PressableBlock'
import { sendOfferActions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'

interface Props {
  record: EligibleItemToOffer
  currencySymbol: string
}

/** It listens for itself: a tick draws this card alone, and a key in the form only the figures. */
export const OfferCard = memo(function OfferCard(props: Props) {
  const { record } = props
  // The selector returns a boolean for this one item, so ticking another card leaves this value as
  // it was and causes no redraw here.
  const isSelected = useSendOffersState((state) => sendOfferSelectors.isItemSelected(state, record.itemId))
  // True while a batch is loading in the active marketplace. Both the card and its box are then
  // disabled, so the selection can't be changed from here in the meantime.
  const isLocked = useSendOffersState(sendOfferSelectors.batch.isLoadingInActiveMarketplace)

  // Passes the whole record and not only its id to the store.
  const toggle = () => sendOfferActions.toggleItemSelected(record)

  // The box lies over the card as a press target of its own, so it repeats the handler and the
  // lock; its label names the item and what a press will do. Only the first of the record's errors
  // is shown, and none while the batch runs.
  return (
    <PressableBlock
      testID="offer-card"
      disabled={isLocked}
      style={[shadow.card, styles.card, isSelected && styles.selected]}
      onPress={toggle}
    >
      <ClickableViewComponent
        accessibilityLabel={`${isSelected ? 'Deselect' : 'Select'} ${record.title}`}
        testID={`select-${record.itemId}-input`}
        disabled={isLocked}
        style={styles.box}
        onPress={toggle}
      >
        <Box checked={isSelected} disabled={isLocked} />
      </ClickableViewComponent>
      <ItemDetails {...props} />
      <PricingDetails {...props} />
      {record.errors[0] && !isLocked ? <Txt.Small color={colors.error}>{record.errors[0]}</Txt.Small> : null}
    </PressableBlock>
  )
})

/**
 * Works out an item's figures from the record and the two form values they depend on. Any
 * component that calls it redraws when either of these changes, so it belongs in the small parts
 * below and not in `OfferCard`, where each key would redraw the picture and the title too.
 */
function useItem(record: EligibleItemToOffer) {
  // Naming the two fields, with `exact`, keeps a key typed in another field, such as the message,
  // from redrawing the figures.
  const [percentageOff, offerPriceBasedOn] = useWatch<
    OfferFormValues,
    ['percentageOff', 'offerPriceBasedOn']
  >({
    name: ['percentageOff', 'offerPriceBasedOn'],
    exact: true,
  })
  // The form's values come after the spread, so they would win over properties of the same name in
  // the record.
  return calculateOfferFigures({ ...record, percentageOff, offerPriceBasedOn })
}

function ItemDetails({ record, currencySymbol }: Props) {
  return (
    <Container horizontal gap="x3">
      <ItemPicture item={record} size={70} />
      <Container fill alignItems="flex-start" gap="x1">
        <Txt.Title numberOfLines={1} maxWidth="100%">
          {record.title}
        </Txt.Title>
        <Container horizontal gap="x4" maxWidth="100%">
          <Txt.Hint numberOfLines={1} flexShrink={1}>{`SKU: ${record.sku || '---'}`}</Txt.Hint>
          <Txt.Hint>{`Likes: ${record.likes}`}</Txt.Hint>
        </Container>
        <OfferBadge record={record} currencySymbol={currencySymbol} />
      </Container>
    </Container>
  )
}

function OfferBadge({ record, currencySymbol }: Props) {
  // Calculated from the same inputs as in `PricingDetails`, so the offer here agrees with the
  // discount and earnings below.
  const { offer } = useItem(record)
  return (
    <Badge color="tralixBlue" style={styles.offer} textStyle={styles.offerText}>
      {`Offer: ${formatCurrency(offer, { currencySymbol })}`}
    </Badge>
  )
}

/**
 * Prices and cost of goods come straight from the record, while the discount and the earnings
 * follow the form. Earnings below zero are drawn in the error colour; exactly zero still gets the
 * success colour.
 */
function PricingDetails({ record, currencySymbol }: Props) {
  const { discount, earnings } = useItem(record)
  const money = (amount: number) => formatCurrency(amount, { currencySymbol })
  return (
    <View style={styles.figures}>
      <View style={styles.column}>
        <TextDetails title="Price" value={money(record.price)} />
        <TextDetails title="Mktplace Price" value={money(record.marketplacePrice)} />
        <TextDetails title="Discount" value={money(discount)} />
      </View>
      <View style={styles.column}>
        <TextDetails title="COG" value={money(record.costOfGoods)} />
        <View style={[styles.line, styles.earnings]}>
          <Txt.Hint>Earnings</Txt.Hint>
          <Txt
            bold
            tabular
            size={fontSizes.medium}
            color={earnings < 0 ? colors.error : colors.tralixSuccess2}
          >
            {money(earnings)}
          </Txt>
        </View>
      </View>
    </View>
  )
}

/**
 * Both props are strings, which `memo` compares by value. When the percentage changes, the "Price"
 * and "COG" lines keep their text and are skipped, and only lines whose formatted amount differs
 * are drawn again.
 */
const TextDetails = memo(function TextDetails({ title, value }: { title: string; value: string }) {
  return (
    <View style={styles.line}>
      <Txt.Hint>{title}</Txt.Hint>
      <Txt.Small medium tabular>
        {value}
      </Txt.Small>
    </View>
  )
})

/**
 * The card has its border at all times, white on white, so selecting it changes only the colour
 * and nothing moves by a pixel. The box is taken out of the layout and raised above the picture in
 * the card's corner. A line may wrap, which lets a long amount drop under its title.
 */
const styles = StyleSheet.create({
  card: {
    gap: sizes.x3,
    marginBottom: sizes.x3,
    padding: sizes.x3,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: borderRadius.base,
    backgroundColor: colors.white,
  },
  selected: { borderColor: colors.blueDarkPlus3 },
  box: { position: 'absolute', top: sizes.x2, left: sizes.x2, zIndex: 1 },
  offer: { minHeight: sizes.x6, marginTop: sizes.x1 },
  offerText: { fontSize: fontSizes.small, letterSpacing: 0.5 },
  figures: { flexDirection: 'row', gap: sizes.x6 },
  column: { flex: 1, gap: sizes.x1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  earnings: { flexGrow: 1, alignContent: 'center' },
})
