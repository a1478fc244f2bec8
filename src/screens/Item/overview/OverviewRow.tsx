/*
 * Draws one row of the item overview: a coloured edge, then the logo, name, extra content and
 * badge, then a menu or a chevron at the end. The middle part is built once and put into a
 * pressable view when there is something to open, or into a plain view otherwise. The end column
 * has the same width in both cases, so badges line up from row to row.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { type LogoState, MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { colors, marketplaceColor, sizes, TOUCH_TARGET } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'

interface Props {
  marketplaceID: string
  logoState?: LogoState
  underName?: ReactNode
  badge?: ReactNode
  /** Beside the pressable part, not in it: a screen reader cannot reach a button inside a button. */
  menu?: ReactNode
  /**
   * Without it the row is not pressable and shows no chevron.
   */
  onPress?: () => void
}

export function OverviewRow({ marketplaceID, logoState, underName, badge, menu, onPress }: Props) {
  const name = marketplaceNames(marketplaceID)
  // 'general' is answered here, before marketplaceColor is asked for a colour.
  const edge = marketplaceID === 'general' ? colors.golden : marketplaceColor(marketplaceID)
  const content = (
    <>
      <View aria-hidden>
        <MarketplaceLogo marketplaceID={marketplaceID} state={logoState} />
      </View>
      <View style={styles.nameAndBadge}>
        <View style={styles.name}>
          <Txt.Title testID={`open-${marketplaceID}-form`}>{name}</Txt.Title>
          {underName}
        </View>
        {badge}
      </View>
      {!menu && (
        <View style={styles.end}>
          {onPress && <Icon name="chevron-right" color={colors.blackLightPlus1} />}
        </View>
      )}
    </>
  )

  // The menu is tested as an element, not by what it draws. A ThreeDots that returns null still
  // counts as a menu, so its column stays, empty, and no chevron takes its place.
  return (
    <View role="group" aria-label={name} style={styles.row}>
      <View style={[styles.edge, { backgroundColor: edge }]} />
      {onPress ? (
        <ClickableViewComponent testID={`${marketplaceID}-button-form`} style={styles.body} onPress={onPress}>
          {content}
        </ClickableViewComponent>
      ) : (
        <View style={styles.body}>{content}</View>
      )}
      {menu && <View style={styles.end}>{menu}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingRight: sizes.x1, backgroundColor: colors.white },
  edge: { width: sizes.x1 },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 68,
    paddingVertical: sizes.x2,
    paddingLeft: sizes.x3,
  },
  // With large text the badge goes under the name.
  nameAndBadge: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: sizes.x1,
    paddingLeft: sizes.x4,
  },
  name: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start', gap: sizes.x1 },
  end: { width: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
})
