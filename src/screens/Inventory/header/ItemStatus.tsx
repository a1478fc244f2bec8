import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { borderLineStyles, colors, maxFontScale, sizes, TOUCH_TARGET } from '#/components/theme'
import { titleCase } from '#/core/text/titleCase'
import { statuses } from '../store/InventoryState'
import { useInventoryActions, useInventorySelectors, useInventoryState } from '../store/inventoryContexts'

interface TabProps {
  label: string
  active: boolean
  disabled: boolean
  onPress: () => void
}

function TabItem({ label, active, ...props }: TabProps) {
  return (
    <ClickableViewComponent
      role="tab"
      aria-selected={active}
      fill
      centered
      opacity={props.disabled ? 0.6 : 1}
      borderBottomColor={active ? colors.primary : 'transparent'}
      style={styles.tab}
      {...props}
    >
      <Txt
        bold
        tabular
        numberOfLines={1}
        color={active ? colors.tralixBlack : colors.blackLightPlus1}
        maxFontSizeMultiplier={maxFontScale.compact}
      >
        {label}
      </Txt>
    </ClickableViewComponent>
  )
}

/** The chosen tab can always be left, and all can be chosen while their counts are unknown. */
export function ItemStatus() {
  const { status: chosen } = useInventoryState().searchFilters
  const counts = useInventorySelectors().itemStatusCount()
  const { setStatus } = useInventoryActions()
  return (
    <Container
      role="tablist"
      aria-label="Item status"
      horizontal
      style={[borderLineStyles.topOnly, borderLineStyles.bottomOnly]}
    >
      {statuses.map((status) => {
        const active = chosen.includes(status)
        const count = counts && (counts[status] ?? 0)
        return (
          <TabItem
            key={status}
            label={count === undefined ? titleCase(status) : `${titleCase(status)} (${count})`}
            active={active}
            disabled={count === 0 && !active}
            onPress={() => setStatus({ status: active ? [] : [status] })}
          />
        )
      })}
    </Container>
  )
}

const styles = StyleSheet.create({
  tab: { minHeight: TOUCH_TARGET, paddingTop: sizes.x1, borderBottomWidth: sizes.x1, outlineOffset: -2 },
})
