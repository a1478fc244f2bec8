/*
 * Lays out one column for each marketplace in the run, with its logo, a short bar and a caption.
 * Column looks up its colours, width and caption in LOOKS by status, so a new status needs an
 * entry there.
 */
import { StyleSheet, View } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { colors } from '#/components/theme'
import type { DelistsStatus, MarketplaceDelist } from '../store/saleDetectionSelectors'

/**
 * The 60% is a fixed width and no measure of progress: the bar stays at about 37 of 62 until the
 * marketplace ends, then fills.
 */
const UNDER_WAY = {
  caption: 'Delisting...',
  width: '60%',
  bar: colors.blue,
  ink: colors.blackLightPlus1,
} as const

const LOOKS = {
  idle: UNDER_WAY,
  processing: UNDER_WAY,
  success: { caption: 'Done!', width: '100%', bar: colors.green, ink: colors.tralixSuccess2 },
  error: { caption: 'Error', width: '100%', bar: colors.error, ink: colors.error },
} as const

function Column({ marketplace, status }: MarketplaceDelist) {
  const { caption, width, bar, ink } = LOOKS[status]
  return (
    <Container testID={`delist-status-${marketplace}`} alignItems="center" gap={6}>
      <MarketplaceLogo marketplaceID={marketplace} />
      <View style={styles.track}>
        <Container fill width={width} backgroundColor={bar} />
      </View>
      <Txt.Small color={ink}>{caption}</Txt.Small>
    </Container>
  )
}

export function MarketplacesStatus({ itemDelists }: DelistsStatus) {
  return (
    <Container horizontal flexWrap="wrap" gap="x4">
      {itemDelists.map((delist) => (
        <Column key={delist.marketplace} {...delist} />
      ))}
    </Container>
  )
}

/**
 * Hiding the overflow cuts the square bar to the rounded ends of the track.
 */
const styles = StyleSheet.create({
  track: { width: 62, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.gray },
})
