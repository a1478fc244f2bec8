/*
 * Shows the item statuses as tabs under the search box, each with its number of items once that is
 * known. The status filter in the store decides which tab is active, and a press replaces that
 * filter, which is how the tabs and the search stay in step. Detected sales come from a separate
 * store and only add a dot to the sold tab.
 */
import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { NewsDot } from '#/components/messages/NewsDot'
import { borderLineStyles, colors, maxFontScale, sizes, TOUCH_TARGET } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { titleCase } from '#/core/text/titleCase'
import { useSaleDetectionState } from '#/screens/SaleDetection/store/saleDetectionContexts'
import { statuses } from '../store/InventoryState'
import { useInventoryActions, useInventorySelectors, useInventoryState } from '../store/inventoryContexts'

interface TabProps {
  label: string
  active: boolean
  disabled: boolean
  /** Identifies the dot of a tab that has news. */
  dotTestID?: string
  onPress: () => void
}

/**
 * What is left in props, disabled and onPress, goes to the pressable as it is. Without a dot the
 * accessibilityLabel is undefined, so a screen reader falls back on the visible label; with one,
 * the news is put into words because the dot itself says nothing.
 */
function TabItem({ label, active, dotTestID, ...props }: TabProps) {
  return (
    <ClickableViewComponent
      role="tab"
      aria-selected={active}
      fill
      centered
      opacity={props.disabled ? 0.6 : 1}
      borderBottomColor={active ? colors.primary : 'transparent'}
      style={styles.tab}
      accessibilityLabel={dotTestID && `${label}, sales detected`}
      {...props}
    >
      <Container flexShrink={1} maxWidth="100%">
        <Txt
          bold
          tabular
          numberOfLines={1}
          color={active ? colors.tralixBlack : colors.blackLightPlus1}
          maxFontSizeMultiplier={maxFontScale.compact}
        >
          {label}
        </Txt>
        {dotTestID && <NewsDot testID={dotTestID} style={styles.dot} />}
      </Container>
    </ClickableViewComponent>
  )
}

/** The chosen tab can always be left, and all can be chosen while their counts are unknown. */
export function ItemStatus() {
  const { status: chosen } = useInventoryState().searchFilters
  const counts = useInventorySelectors().itemStatusCount()
  const { setStatus } = useInventoryActions()
  const { soldItems } = useSaleDetectionState()
  // Needs both the feature flag and at least one detected item.
  const hasDetectedSales = useIsFlagEnabled('SALE_DETECTION_MOBILE') && soldItems.length > 0
  return (
    <Container
      role="tablist"
      aria-label="Item status"
      horizontal
      style={[borderLineStyles.topOnly, borderLineStyles.bottomOnly]}
    >
      {statuses.map((status) => {
        const active = chosen.includes(status)
        // Keeps unknown apart from zero. Without counts the result is undefined, so the label has
        // no number and the tab stays enabled. With counts that lack an entry for sold, the result
        // is 0: the label ends in (0) and the tab is disabled unless it is active.
        const count = counts && (counts[status] ?? 0)
        return (
          <TabItem
            key={status}
            label={count === undefined ? titleCase(status) : `${titleCase(status)} (${count})`}
            active={active}
            disabled={count === 0 && !active}
            dotTestID={status === 'sold' && hasDetectedSales ? 'sold-dot-notification' : undefined}
            onPress={() => setStatus({ status: active ? [] : [status] })}
          />
        )
      })}
    </Container>
  )
}

/**
 * The bottom border keeps its width on every tab and only changes colour, so choosing a tab does
 * not shift its label. The negative outlineOffset draws the focus outline inside the tab, and the
 * negative right puts the dot beside the label instead of over it.
 */
const styles = StyleSheet.create({
  tab: { minHeight: TOUCH_TARGET, paddingTop: sizes.x1, borderBottomWidth: sizes.x1, outlineOffset: -2 },
  dot: { right: -14 },
})
