/*
 * Lets the user choose the order of the detected sales. The choice lives beside the visible flag
 * in settingsPopUp, and the page request reads it from there, so a press on another order leads to
 * a new fetch without any call from here.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'
import { type DetectedSalesOrder, saleDetectionSortingOptions } from '#/model/saleDetection'
import { useSaleDetectionActions, useSaleDetectionState } from '../store/saleDetectionContexts'

/**
 * The Record type makes a new order without a name fail to compile.
 */
const NAMES: Record<DetectedSalesOrder, string> = { EVENT_DATE_NEWEST: 'Newest', EVENT_DATE_OLDEST: 'Oldest' }

export function SettingsPopUp() {
  const { visible, sortBy } = useSaleDetectionState().settingsPopUp
  const { toggleSettingsPopUp, setSortBy } = useSaleDetectionActions()
  if (!visible) return null

  // The wrapper keeps the press event from reaching the action as its payload.
  const close = () => toggleSettingsPopUp()
  return (
    <OverlayView accessibilityLabel="Sort by" onBackdropPress={close}>
      <CloseBtn onPress={close} left={<Txt.Title role="heading">Sort by</Txt.Title>} />
      <Container role="radiogroup" aria-label="Sort by" horizontal gap="x2" padding="x4" paddingB="x8">
        {saleDetectionSortingOptions.map((order) => (
          <Btn
            key={order}
            role="radio"
            aria-checked={order === sortBy}
            small
            fill
            blue={order === sortBy}
            outlineBlackLightPlus1={order !== sortBy}
            text={NAMES[order]}
            onPress={() => setSortBy(order)}
          />
        ))}
      </Container>
    </OverlayView>
  )
}
