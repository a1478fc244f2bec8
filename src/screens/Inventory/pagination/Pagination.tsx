/*
 * Draws a bar of page numbers between arrows to the first, previous, next and last page. The
 * caller counts pages from 0 while the numbers on show count from 1, so the index goes up by one
 * on its way into `getPaginationOptions` and down by one on its way out to `handlePagination`. No
 * state is kept here: the bar moves only when the caller passes a new `current`.
 */
import { StyleSheet } from 'react-native'
import { type ClickableProps, ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import type { IconName } from '#/components/pictures/glyphs'
import { borderRadius, colors, maxFontScale, sizes, TOUCH_TARGET } from '#/components/theme'
import { getPaginationOptions } from './getPaginationOptions'

interface Props {
  /** Counted from 0, like the index that `handlePagination` gets. */
  current: number
  /**
   * A count, not an index. With 0 there are no numbers and all four arrows are disabled.
   */
  totalPages: number
  handlePagination: (pageIndex: number) => void
}

/**
 * The props are spread last, so a `style` passed in would replace the shared one.
 */
const Target = (props: ClickableProps) => <ClickableViewComponent centered style={styles.target} {...props} />

function Page({ page, active, onPress }: { page: number; active: boolean; onPress: () => void }) {
  return (
    <Target accessibilityLabel={`Page ${page}`} aria-current={active && 'page'} onPress={onPress}>
      <Container centered backgroundColor={active ? colors.primary : undefined} style={styles.box}>
        <Txt
          bold={active}
          tabular
          color={active ? colors.white : undefined}
          maxFontSizeMultiplier={maxFontScale.compact}
        >
          {page}
        </Txt>
      </Container>
    </Target>
  )
}

export function Pagination({ current, totalPages, handlePagination }: Props) {
  function arrow(label: string, icon: IconName, target: number) {
    // An arrow is disabled if it leads to the page on show or out of range. At index 0 of 5 pages,
    // first (0) and previous (-1) are disabled, while next (1) and last (4) work.
    const disabled = target === current || target < 0 || target >= totalPages
    return (
      <Target accessibilityLabel={label} disabled={disabled} onPress={() => handlePagination(target)}>
        <Icon name={icon} size={16} color={disabled ? colors.blackLightPlus2 : colors.tralixBlack} />
      </Target>
    )
  }

  // The options hold at most one ellipsis, so the word itself can serve as its key.
  return (
    <Container
      testID="inventory-pagination"
      role="navigation"
      aria-label="Pages"
      horizontal
      centered
      style={styles.bar}
    >
      {arrow('First page', 'page-first', 0)}
      {arrow('Previous page', 'chevron-left', current - 1)}
      {getPaginationOptions(current + 1, totalPages).map((page) =>
        page === 'ellipsis' ? (
          <Txt key={page} paddingH="x1" color={colors.blackLightPlus1}>
            ...
          </Txt>
        ) : (
          <Page
            key={page}
            page={page}
            active={page === current + 1}
            onPress={() => handlePagination(page - 1)}
          />
        ),
      )}
      {arrow('Next page', 'chevron-right', current + 1)}
      {arrow('Last page', 'page-last', totalPages - 1)}
    </Container>
  )
}

/**
 * The nine targets are four arrows and at most five page numbers.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: sizes.x1, borderTopWidth: 1, borderTopColor: colors.grayLightPlus1 },
  // Nine of them must fit a narrow phone.
  target: { flexBasis: TOUCH_TARGET, flexShrink: 1, minHeight: TOUCH_TARGET },
  box: {
    minWidth: sizes.x6,
    minHeight: sizes.x6,
    paddingHorizontal: sizes.x1,
    borderRadius: borderRadius.base,
  },
})
