/*
 * Holds the two popups of the status screen, each open for as long as its value in the store is
 * set. One asks before a run is stopped, worded by whether the seller pressed cancel or went back.
 * The other shows the error of a pressed row. Closing either puts null in its place.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'
import { colors } from '#/components/theme'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { sendOfferActions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'

const { batch } = sendOfferSelectors

const CANCEL_TEXTS = {
  cancel: {
    title: 'Do you want to cancel your offers?',
    description: 'Are you sure you want to cancel sending these selected offers?',
  },
  leave: {
    title: 'Do you want to leave this page?',
    description: 'If you leave this page, we will not be able to finish sending these selected offers',
  },
}

export function CancelPopup() {
  const { track } = useSendOffersClient()
  const mode = useSendOffersState(sendOfferSelectors.cancelPopupMode)
  const isSending = useSendOffersState(batch.isLoading)
  // Once a stop is asked for, both the close button and the cancel button are disabled. The stop
  // can thus not be taken back here or be tracked twice.
  const isStopping = useSendOffersState(batch.isStopping)
  if (!mode) return null

  // Raises the stop flag and leaves the popup open with its canceling text. It goes away with the
  // screen, whose removal resets the batch. Should the run end by itself while the question is
  // open, the button is disabled and closing is what remains.
  function cancel() {
    const state = sendOfferActions.getState()
    sendOfferActions.batch.stop()
    // The source is the popup's mode, which tells a pressed cancel button from an attempt to
    // leave.
    track('Cancel Sending Offers Button Clicked', {
      marketplace_id: state.activeMarketplace,
      source: mode,
      offers: batch.itemsCount(state),
    })
  }

  return (
    <OverlayView>
      <CloseBtn
        rule={false}
        accessibilityLabel="Do not cancel the sending offers process"
        disabled={isStopping}
        onPress={() => sendOfferActions.setCancelPopupMode(null)}
      />
      <Container paddingH="x4" paddingB="x6" gap="x2">
        <Txt.Title align="center">{CANCEL_TEXTS[mode].title}</Txt.Title>
        <Txt align="center" color={colors.blackLightPlus1}>
          {CANCEL_TEXTS[mode].description}
        </Txt>
        <Btn
          outlinePrimary
          marginT="x4"
          testID="cancel-button"
          text={isStopping ? 'Canceling' : 'Cancel and leave page'}
          disabled={!isSending || isStopping}
          onPress={cancel}
        />
      </Container>
    </OverlayView>
  )
}

export function ItemErrorPopup() {
  const itemError = useSendOffersState(batch.itemError)
  if (!itemError) return null
  return (
    <OverlayView>
      <CloseBtn
        rule={false}
        accessibilityLabel="Close item error"
        onPress={() => sendOfferActions.batch.setItemError(null)}
      />
      <Container paddingH="x4" paddingB="x6">
        <Alert error text={itemError.error} />
      </Container>
    </OverlayView>
  )
}
