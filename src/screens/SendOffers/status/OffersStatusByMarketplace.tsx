/*
 * Follows a bulk send from the batch in the store: a summary on top, one row for each item, and a
 * footer that offers cancel during a run and close after it. Cancel and back open a popup through
 * the store while offers are being sent. Confirming it raises the stop flag, and once no
 * marketplace is running any more, the screen navigates back to the list. Its removal empties the
 * batch and closes the popup.
 */
import { FlashList } from '@shopify/flash-list'
import { memo, useDeferredValue, useEffect, useEffectEvent } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt, type TxtProps } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { Alert } from '#/components/messages/Alert'
import { takeBackKey } from '#/components/navigation/backKey'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderRadius, colors, fontSizes, layoutStyles } from '#/components/theme'
import { sendOfferActions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { type BatchItem, useSendOffersState } from '../store/sendOffersState'
import { StatusRow } from './StatusRow'
import { CancelPopup, ItemErrorPopup } from './statusPopups'
import { useLeaveStatus } from './useLeaveStatus'

const { batch } = sendOfferSelectors

const ICON_SIDE = 46
/**
 * One shared array, so that the first drawing of the rows does not get a new empty list each time.
 */
const NO_ITEMS: BatchItem[] = []

const OUTCOME_LOOKS = {
  errors: { icon: 'alert-triangle', fill: colors.errorLightP1, ink: colors.redDark },
  done: { icon: 'check', fill: colors.tralixSuccess1, ink: colors.greenDark },
} as const

export function OffersStatusByMarketplace() {
  useLeavingOfBatch()
  return (
    <>
      <Container fill paddingH="x4" style={layoutStyles.column}>
        <Summary />
        <Items />
      </Container>
      <Footer />
      <CancelPopup />
      <ItemErrorPopup />
    </>
  )
}

/** The batch goes with the screen, and the screen goes by itself once a canceled run has ended. */
function useLeavingOfBatch() {
  const { navigate, addListener } = useAppNavigation()
  // The stop flag alone is not enough, since the run goes on until its loading marks are cleared.
  // Leaving earlier would empty the batch under a run that still reports results.
  const hasStopped = useSendOffersState((state) => batch.isStopping(state) && !batch.isLoading(state))
  // The leave function is new on each drawing. As an effect event it can be called from the back
  // key handler, which is registered once, and still use the latest values.
  const leave = useEffectEvent(useLeaveStatus())

  useEffect(() => takeBackKey(() => leave()), [])
  // The reset keeps the marketplaces' loading marks, so a run that is still going remains visible
  // to the list screen.
  useEffect(() => addListener('beforeRemove', () => sendOfferActions.batch.reset()), [addListener])
  useEffect(() => {
    if (hasStopped) navigate('SendOffersByMarketplace')
  }, [hasStopped, navigate])
}

const StatusText = (props: TxtProps) => (
  <Txt.Caption size={fontSizes.h6} color={colors.blackLightPlus1} align="center" {...props} />
)

function Summary() {
  const label = useSendOffersState(batch.batchLabel)
  const progress = useSendOffersState(batch.prettyBatch)
  // The hint is about rows that can be pressed, so it waits for the end of the run and needs an
  // error on an item. A refusal of the whole send does not bring it up.
  const shouldShowError = useSendOffersState(batch.shouldShowError)
  const refusal = useSendOffersState(batch.errors)
  return (
    <Container alignItems="center" gap="x2" paddingV="x4">
      <StatusIcon />
      <StatusText aria-live="polite" marginT="x1" color={colors.tralixBlack}>
        {label}
      </StatusText>
      {shouldShowError && <StatusText>Click on the error to learn more</StatusText>}
      <StatusText tabular>{`${progress} Items Completed`}</StatusText>
      {refusal ? <Alert error text={refusal} alignSelf="stretch" /> : null}
    </Container>
  )
}

function StatusIcon() {
  const isSending = useSendOffersState(batch.isLoading)
  // The look is worked out during a run too, but shows only afterwards, when the loader gives way
  // to the icon. A refusal or one failed item is enough for the error look.
  const { icon, fill, ink } = OUTCOME_LOOKS[useSendOffersState(batch.hadErrors) ? 'errors' : 'done']
  return (
    <Container
      centered
      width={ICON_SIDE}
      height={ICON_SIDE}
      borderRadius={borderRadius.circle}
      backgroundColor={isSending ? undefined : fill}
    >
      {isSending ? <CustomLoader height={32} /> : <Icon name={icon} color={ink} />}
    </Container>
  )
}

/** The rows are drawn in the background, so that they hold up no group, not even the first. */
function Items() {
  // The first drawing gets the empty list, and the real items follow at lower priority. Later
  // results reach the rows in the same way.
  return <Rows items={useDeferredValue(useSendOffersState(batch.items), NO_ITEMS)} />
}

/**
 * The memo is what makes the deferral pay off: the urgent drawing still passes the old array, so
 * the rows are skipped until the deferred one.
 */
const Rows = memo(function Rows({ items }: { items: BatchItem[] }) {
  return (
    <>
      <Container horizontal justifyContent="space-between" paddingV="x2">
        <Txt bold>Items</Txt>
        <Txt bold>Status</Txt>
      </Container>
      <FlashList
        data={items}
        tabIndex={0}
        keyExtractor={({ item }) => item.itemId}
        renderItem={({ item }) => <StatusRow batchItem={item} />}
      />
    </>
  )
})

function Footer() {
  const { navigate } = useAppNavigation()
  const isSending = useSendOffersState(batch.isLoading)
  // Between the confirmed cancel and the end of the run, the button stays in place but disabled,
  // so the popup cannot be asked for again from here.
  const isStopping = useSendOffersState(batch.isStopping)
  return (
    <BottomBar>
      {isSending ? (
        <Btn
          outlinePrimary
          fill
          text={`${isStopping ? 'Canceling' : 'Cancel'} Sending Offers Process`}
          disabled={isStopping}
          onPress={() => sendOfferActions.setCancelPopupMode('cancel')}
        />
      ) : (
        <Btn outlinePrimary fill text="Close" onPress={() => navigate('SendOffersByMarketplace')} />
      )}
    </BottomBar>
  )
}
