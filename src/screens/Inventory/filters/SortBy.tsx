import { StyleSheet } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { SORT_OPTIONS_LIST, type SortOptionKey } from '../search/sortOptions'
import { FilterTitle } from './filterRows'
import { useFilters } from './useFilters'

/** Each order stands beside its reverse. */
export function SortBy() {
  const [{ sortOptionKey }, { setSortOptionKey, toggleFilters }] = useFilters()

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
              text={label}
              textBold={isCurrent}
              minHeight={40}
              paddingH="x1"
              style={styles.half}
              onPress={() => choose(value)}
            />
          )
        })}
      </Container>
    </>
  )
}

const styles = StyleSheet.create({ half: { flexBasis: '40%', flexGrow: 1 } })
