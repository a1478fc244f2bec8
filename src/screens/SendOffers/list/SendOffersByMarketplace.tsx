/*
 * Shows the active marketplace's liked items as selectable cards, with the forms above them and
 * the send button below. The store feeds the list, the client loads further pages as the end comes
 * near, and the connection decides whether items and button appear at all. While another screen is
 * in front, the list keeps the items it last drew.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Checkbox } from '#/components/inputs/Checkbox'
import { Alert } from '#/components/messages/Alert'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { MarketplaceForms } from '../form/MarketplaceForms'
import { sendOfferActions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'
import { ListEnd } from './ListEnd'
import { OfferCard } from './OfferCard'
import { SendOfferButton } from './SendOfferButton'
import { useActiveConnection } from './useActiveConnection'

export function SendOffersByMarketplace() {
  const { loadNextPage } = useSendOffersClient()
  const currencySymbol = getUserCurrency(useCountryCode())
  const connection = useActiveConnection()
  const loaded = useItemsWhileInFront()
  // Without a connection the loaded items are hidden but stay in the store. The empty list also
  // takes the select-all box out of the header.
  const data = connection === 'connected' ? loaded : []

  function onLoadMoreItems() {
    // Read at the moment of the call, since the end can be reached again before a redraw. A failed
    // page stops this automatic loading for as long as its error stands in the store.
    const { pagination, isLoading, error } = sendOfferActions.getState()
    if (pagination.hasMoreItems && !isLoading && !error) loadNextPage()
  }

  return (
    <Container fill backgroundColor={colors.blackLightPlus3}>
      <Container fill style={layoutStyles.column}>
        {/* Not `FlashList`: covered by another screen in a browser, it finds no heights and draws every card. */}
        <FlatList
          initialNumToRender={4}
          windowSize={5}
          testID="sendOffersByMarketplaceList"
          data={data}
          keyExtractor={({ itemId }) => itemId}
          renderItem={({ item }) => <OfferCard record={item} currencySymbol={currencySymbol} />}
          ListHeaderComponent={
            <Container gap="x2" paddingB="x3">
              <MarketplaceForms />
              {data.length > 0 && <SelectAll />}
            </Container>
          }
          ListFooterComponent={
            <Container gap="x3">
              <ListEnd connection={connection} />
            </Container>
          }
          onEndReached={onLoadMoreItems}
          keyboardShouldPersistTaps="handled"
          onEndReachedThreshold={0.5}
          contentContainerStyle={styles.content}
        />
      </Container>
      {connection === 'connected' && <SendOfferButton />}
    </Container>
  )
}

/** Under the status screen the list stands still: drawing it for each group would hold up the next one. */
function useItemsWhileInFront() {
  const isFocused = useIsFocused()
  const [shown, setShown] = useState(() => sendOfferActions.getState().data)
  // Out of focus the selector returns the remembered array, so store changes select the same value
  // and cause no redraw. With focus back, it reads the live items again.
  const items = useSendOffersState((state) => (isFocused ? sendOfferSelectors.data(state) : shown))
  // Setting state while drawing makes React draw again at once. The condition ends this, because
  // on the next pass both are the same array.
  if (items !== shown) setShown(items)
  return items
}

function SelectAll() {
  const isSelectedAllItems = useSendOffersState(sendOfferSelectors.isSelectedAllItems)
  const isLoading = useSendOffersState(sendOfferSelectors.isLoading)
  // Looks at the active marketplace's run alone: a run on another marketplace does not lock this
  // box.
  const isSending = useSendOffersState(sendOfferSelectors.batch.isLoadingInActiveMarketplace)
  return (
    <>
      {isSending && <Alert iconName="info-circle" text="Your last offers are still being sent." />}
      <Checkbox
        name="selectAll"
        label="Select all on this page"
        value={isSelectedAllItems}
        disabled={isLoading || isSending}
        onChange={sendOfferActions.toggleSelectAll}
      />
    </>
  )
}

const styles = StyleSheet.create({
  content: { paddingTop: sizes.x3, paddingHorizontal: sizes.x4, paddingBottom: sizes.x8 },
})
