/*
 * Draws a marketplace's logo and, when a state is given, lays a small mark over its lower right
 * corner. The id becomes a picture key by prefixing `logo-`; for a key that has no picture
 * SVGImages draws nothing, but the mark still appears.
 */
import { StyleSheet, View } from 'react-native'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { Container } from '../BaseElements/Container'
import { Icon } from '../BaseElements/Icon'
import { CustomLoader } from '../loaders/CustomLoader'
import { colors } from '../theme'
import { SVGImages } from './SVGImages'

export type LogoState = 'listed' | 'busy' | 'failed'

interface Props {
  /** "general" draws the app's own logo. */
  marketplaceID: string
  /** 24 on cards, 32 in rows, 40 where it leads a card. */
  size?: number
  state?: LogoState
  testID?: string
}

const MARKS = {
  listed: { icon: 'check', fill: colors.tralixSuccess2 },
  failed: { icon: 'x', fill: colors.error },
} as const

function StateMark({ state }: { state: LogoState }) {
  // Returning here narrows `state` to the keys of MARKS, which has no entry for `busy`. A further
  // state needs an entry there or a branch of its own.
  if (state === 'busy') return <CustomLoader height={16} />
  return (
    <Container centered width={16} height={16} borderRadius={8} backgroundColor={MARKS[state].fill}>
      <Icon name={MARKS[state].icon} size={11} strokeWidth={3.5} color={colors.white} />
    </Container>
  )
}

export function MarketplaceLogo({ marketplaceID, size = 32, state, testID }: Props) {
  const own = marketplaceID === 'general'
  return (
    <View>
      <SVGImages
        id={own ? 'logo-tralix-square' : `logo-${marketplaceID}`}
        accessibilityLabel={own ? 'Tralix' : marketplaceNames(marketplaceID)}
        size={size}
        testID={testID}
      />
      {state && (
        <View style={[styles.disc, { left: size - 11 }]}>
          <StateMark state={state} />
        </View>
      )}
    </View>
  )
}

/**
 * A 16-point mark with 2 points of padding makes the disc 20 wide, so a radius of 10 rounds it. At
 * size 32 it runs from 21 to 41, 9 points past the logo's edge.
 */
const styles = StyleSheet.create({
  disc: { position: 'absolute', bottom: -7, padding: 2, borderRadius: 10, backgroundColor: colors.white },
})
