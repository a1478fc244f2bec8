/*
 * Offers the sort orders as a group of radio buttons, with the current one taken from the store. A
 * press writes the new order and closes the sheet in one go, so there is nothing to confirm.
 */
import { StyleSheet } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { SORT_OPTIONS_LIST, type SortOptionKey } from '../search/sortOptions'
import { FilterTitle } from './filterRows'
import { useFilters } from './useFilters'

/** Each order stands beside its reverse. */
export function SortBy() {
  const [{ sortOptionKey }, { setSortOptionKey, toggleFilters }] = useFilters()

  // Closes the sheet even when the pressed order is already the current one.
  function choose(sort: SortOptionKey) {
    setSortOptionKey({ sort })
    toggleFilters(false)
  }

  return (
    <>
      <FilterTitle>Sort by</FilterTitle>
      <Container role="radiogroup" aria-label="Sort by" horizontal flexWrap="wrap" gap="x2">
        {SORT_OPTIONS_LIST.map(({ value, label }) => {
          const isCurrent = value === sortOptionKey
          return (
            <Btn
              key={value}
              role="radio"
              aria-checked={isCurrent}
              small
              blue={isCurrent}
              outlineBlackLightPlus1={!isCurrent}
              minHeight={40}
              paddingH="x1"
              style={styles.half}
              onPress={() => choose(value)}
            >
              <Txt.Small
                medium
                bold={isCurrent}
                align="center"
                flexShrink={1}
                color={isCurrent ? colors.blueDarkPlus1 : colors.tralixBlack}
              >
                {label}
              </Txt.Small>
            </Btn>
          )
        })}
      </Container>
    </>
  )
}

/**
 * Two buttons take 80% of the line and a third would need 120%, so the wrap leaves two on each
 * line, and flexGrow stretches them over the rest. The pairing of an order with its reverse
 * therefore depends on the sequence of SORT_OPTIONS_LIST.
 */
const styles = StyleSheet.create({ half: { flexBasis: '40%', flexGrow: 1 } })
