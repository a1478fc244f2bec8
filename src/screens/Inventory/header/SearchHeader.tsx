/*
 * Forms the top of the inventory screen: the search box, the button that opens the filters, and
 * the status tabs below them. Each part talks to the inventory store by itself, so SearchHeader
 * passes no data and only lays them out. Typed text reaches the store after a pause, while the
 * filter count comes back from it.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { SearchInput } from '#/components/inputs/SearchInput'
import { colors, layoutStyles, maxFontScale, sizes, TOUCH_TARGET } from '#/components/theme'
import { useDebounce } from '#/core/hooks/useDebounce'
import { useInventoryActions, useInventorySelectors } from '../store/inventoryContexts'
import { ItemStatus } from './ItemStatus'

/**
 * Counted from the last key. With keys at 0, 100 and 200 ms, the store gets the text once, at
 * about 350 ms.
 */
const TYPING_PAUSE_MS = 150

/** Keeps the typed text to itself until the seller pauses, so that a key draws nothing but the box. */
function SearchBox() {
  const { setTextSearch } = useInventoryActions()
  const [typed, setTyped] = useState('')
  const text = useDebounce(typed, TYPING_PAUSE_MS)

  useEffect(() => {
    // Runs on mount too, so the store's text search is set to match the box, which starts empty
    // each time it mounts. The action must keep its identity between renders, or the same text
    // would be sent again.
    setTextSearch({ text })
  }, [setTextSearch, text])

  return (
    <SearchInput
      testID="inventory-search-header-search-input"
      clearTestID="inventory-search-clear"
      placeholder="Search by Title or SKU"
      value={typed}
      onChangeText={setTyped}
    />
  )
}

function FilterButton() {
  const { toggleFilters } = useInventoryActions()
  // Compared with zero below instead of used as a condition by itself: a bare 0 would be rendered
  // as a child, and React Native fails on text outside a Text component.
  const count = useInventorySelectors().filtersAppliedCount()
  return (
    <ClickableViewComponent
      accessibilityLabel={count > 0 ? `Filters, ${count} applied` : 'Filters'}
      centered
      width={TOUCH_TARGET}
      height={TOUCH_TARGET}
      onPress={() => toggleFilters()}
    >
      <Icon name="sliders" testID="filter-icon" />
      {count > 0 && (
        <Container centered style={styles.counter}>
          <Txt.XSmall
            bold
            color={colors.white}
            maxFontSizeMultiplier={maxFontScale.compact}
            testID="filter-counter"
          >
            {count}
          </Txt.XSmall>
        </Container>
      )}
    </ClickableViewComponent>
  )
}

export function SearchHeader() {
  return (
    <Container gap="x2" paddingT={14} style={layoutStyles.column}>
      <Container horizontal alignItems="center" gap="x1" paddingL="x4" paddingR="x1" paddingB={2}>
        <Container fill>
          <SearchBox />
        </Container>
        <FilterButton />
      </Container>
      <ItemStatus />
    </Container>
  )
}

/**
 * Minimum sizes instead of fixed ones let the badge widen for a count of two digits. Being
 * absolute, it lies over the icon's corner without moving it.
 */
const styles = StyleSheet.create({
  counter: {
    position: 'absolute',
    top: 3,
    right: 3,
    minWidth: sizes.x4,
    minHeight: sizes.x4,
    paddingHorizontal: sizes.x1,
    borderRadius: sizes.x2,
    backgroundColor: colors.primary,
  },
})
