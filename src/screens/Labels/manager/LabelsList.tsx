/*
 * Draws the found labels as one rounded block of rows, or a hint when a search matches none. A
 * `FlatList` mounts the rows near the visible part and works out their positions from a fixed
 * height. A press hands the row's label and counter back to the screen.
 */
import { FlatList, StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { EmptyState } from '#/components/messages/EmptyState'
import { Label } from '#/components/messages/Label'
import { borderLineStyles, borderRadius, colors, maxFontScale, sizes } from '#/components/theme'
import { LABELS_LIMIT } from '#/item/labels/labelsState'
import type { LabelEntry } from './useLabelEntries'

/** Given, not measured: a browser finds the rows 0 high while the form covers them, and all 500 would mount. */
const ROW_HEIGHT = 52
/**
 * At 52 each, 15 rows fill 780 points. The number sets both the first render and the size of later
 * batches.
 */
const ROWS_ON_A_SCREEN = 15

interface Props {
  search: string
  entries: LabelEntry[]
  onPress: (entry: LabelEntry) => void
}

export function LabelsList({ search, entries, onPress }: Props) {
  // Without a search, an empty list falls through to the `FlatList`, which then shows just its
  // header with a total of 0.
  if (search && entries.length === 0) {
    return (
      <Container scrollable fill>
        <EmptyState picture="no-labels-result" text="No labels found, please try another search." />
      </Container>
    )
  }

  // `handled` lets a tap reach a row while the keyboard is open, instead of only closing it.
  // `windowSize` counts in list heights: 5 keeps the visible one plus two above and two below. A
  // single entry is both first and last, so it gets four round corners and no dividing line. A
  // counter of 0 reads “0 items”, while an undefined one shows nothing.
  return (
    <FlatList
      // Another search starts at its top.
      key={search}
      testID="labels-list"
      data={entries}
      keyExtractor={({ label }) => label.id}
      keyboardShouldPersistTaps="handled"
      getItemLayout={(_, index) => ({ index, length: ROW_HEIGHT, offset: index * ROW_HEIGHT })}
      initialNumToRender={ROWS_ON_A_SCREEN}
      maxToRenderPerBatch={ROWS_ON_A_SCREEN}
      windowSize={5}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <Txt.Caption tabular paddingB="x2">{`TOTAL LABELS (${entries.length}/${LABELS_LIMIT})`}</Txt.Caption>
      }
      renderItem={({ item: { label, counter }, index }) => (
        <ClickableViewComponent
          testID="label-item"
          onPress={() => onPress({ label, counter })}
          style={[
            styles.row,
            index === 0 && styles.first,
            index === entries.length - 1 ? styles.last : borderLineStyles.bottomOnly,
          ]}
        >
          <Container fill horizontal>
            <Label label={label} search={search} />
          </Container>
          {counter !== undefined && (
            <Txt
              tabular
              maxFontSizeMultiplier={maxFontScale.compact}
              color={colors.blackLightPlus1}
            >{`${counter} ${counter === 1 ? 'item' : 'items'}`}</Txt>
          )}
          <Icon name="more-vertical" color={colors.blackLightPlus1} />
        </ClickableViewComponent>
      )}
    />
  )
}

/**
 * `minHeight` has to stay equal to the `length` given in `getItemLayout`, which counts 10 × 52 =
 * 520 for the row at index 10. The negative `outlineOffset` draws an outline inside the row's
 * edges.
 */
const styles = StyleSheet.create({
  list: { padding: sizes.x4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.x2,
    minHeight: ROW_HEIGHT,
    paddingVertical: sizes.x2,
    paddingLeft: sizes.x3,
    paddingRight: sizes.x2,
    backgroundColor: colors.white,
    outlineOffset: -2,
  },
  first: { borderTopLeftRadius: borderRadius.base, borderTopRightRadius: borderRadius.base },
  last: { borderBottomLeftRadius: borderRadius.base, borderBottomRightRadius: borderRadius.base },
})
