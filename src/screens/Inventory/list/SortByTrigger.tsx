/*
 * Shows the label of the current sort option in a bar, and a press on it calls
 * `toggleFilters('sort_by')`. The option comes from the shared inventory state, so the label
 * follows that state and nothing is kept here.
 */
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { borderRadius, colors, shadow, TOUCH_TARGET } from '#/components/theme'
import { CARD_GAP } from '../cards/ItemRow'
import { SORT_OPTIONS } from '../search/sortOptions'
import { useInventoryActions, useInventoryState } from '../store/inventoryContexts'

export function SortByTrigger({ isBusy }: { isBusy: boolean }) {
  // This key indexes `SORT_OPTIONS` directly, so it has to be one of that table's keys; for
  // another, reading `label` would throw.
  const { sortOptionKey } = useInventoryState().searchPagination
  const { toggleFilters } = useInventoryActions()
  // The middle container is rendered whether busy or not, and only the loader inside it comes and
  // goes.
  return (
    <ClickableViewComponent
      horizontal
      alignItems="center"
      gap="x2"
      minHeight={TOUCH_TARGET}
      marginH={CARD_GAP / 2}
      marginB={CARD_GAP}
      paddingH="x3"
      paddingV="x2"
      borderRadius={borderRadius.base}
      backgroundColor={colors.white}
      style={shadow.card}
      onPress={() => toggleFilters('sort_by')}
    >
      <Txt bold flexShrink={0}>
        Sort By
      </Txt>
      <Container fill>{isBusy && <CustomLoader height={16} testID="inventory-loader" />}</Container>
      <Txt flexShrink={1} align="right" color={colors.blackLightPlus1}>
        {SORT_OPTIONS[sortOptionKey].label}
      </Txt>
      <Icon name="dropdown-main" color={colors.blackLightPlus1} />
    </ClickableViewComponent>
  )
}
