/*
 * Draws a row that shows how many sales were detected and opens the sale detection screen on a
 * press. It renders nothing unless the flag is on, the status filter includes "sold", and there is
 * either a sale to count or a marketplace with detection enabled.
 */
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderRadius, colors, TOUCH_TARGET } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useSaleDetectionSelectors } from '#/screens/SaleDetection/store/saleDetectionContexts'
import { CARD_GAP } from '../cards/ItemRow'
import { useInventoryState } from '../store/inventoryContexts'

/** On the "Sold" tab, for a seller who uses sale detection. */
export function SaleDetectionBtn() {
  const { navigate } = useAppNavigation()
  const hasSaleDetection = useIsFlagEnabled('SALE_DETECTION_MOBILE')
  const showsSold = useInventoryState().searchFilters.status.includes('sold')
  const { count, isEnabledInAnyMarketplace } = useSaleDetectionSelectors()
  // The hooks have all run by this point, so the early return does not change their order between
  // renders. A count of 0 still shows the button while a marketplace is enabled, and a count of 2
  // shows it even when none is.
  if (!hasSaleDetection || !showsSold || !(count() > 0 || isEnabledInAnyMarketplace())) return null

  return (
    <ClickableViewComponent
      testID="saleDetection-btn"
      horizontal
      alignItems="center"
      minHeight={TOUCH_TARGET}
      marginH={CARD_GAP / 2}
      marginB={CARD_GAP}
      paddingH="x3"
      paddingV="x2"
      borderWidth={1}
      borderColor={colors.blueDarkPlus3}
      borderRadius={borderRadius.base}
      backgroundColor={colors.blueLight}
      onPress={() => navigate('SaleDetection')}
    >
      <Txt fill bold tabular color={colors.blueDarkPlus1}>{`Sales Detected: ${count()}`}</Txt>
      <Icon name="chevron-right" size={24} color={colors.blueDarkPlus1} />
    </ClickableViewComponent>
  )
}
