/*
 * Draws the card that the report sections share, with a body that follows the status of the chart.
 * Idle shows a skeleton, error a notice with a reload button, and loaded passes the data to the
 * children function and fades its result in. NoResult is for sections whose answer came but holds
 * nothing to draw; they choose it themselves, inside children.
 */
import { type PropsWithChildren, type ReactNode, useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { moveTo } from '#/components/loaders/motion'
import { SkeletonAnimated } from '#/components/loaders/SkeletonAnimated'
import { SVGImages } from '#/components/pictures/SVGImages'
import { borderRadius, colors, sizes } from '#/components/theme'
import type { AnalyticsChart } from '../search/useAnalyticsChart'

const PICTURE_SIZE = 153
const FADE_MS = 220

interface Props<Data> {
  title: string
  chart: AnalyticsChart<Data>
  placeholderHeight: number
  testID: string
  /**
   * A function instead of ready nodes, because the data exists only once the chart is loaded. It
   * is not called before that, so it needs no check for undefined.
   */
  children(chartData: Data): ReactNode
}

/** One card of the page: its placeholder, its failure or its figures. */
export function ChartSection<Data>({ title, chart, placeholderHeight, testID, children }: Props<Data>) {
  return (
    <Card testID={testID} gap="x4" aria-busy={chart.status === 'idle'}>
      <Txt.Title role="heading" aria-level={2}>
        {title}
      </Txt.Title>
      {chart.status === 'idle' && <SkeletonAnimated height={placeholderHeight} />}
      {chart.status === 'error' && <ErrorState reload={chart.reload} />}
      {chart.status === 'loaded' && <FadeIn>{children(chart.chartData)}</FadeIn>}
    </Card>
  )
}

function FadeIn({ children }: PropsWithChildren) {
  // The lazy initial state keeps one value for the life of the component. A value created in the
  // body would be back at 0 on each render. When the chart turns idle this component unmounts, so
  // the next figures fade in again.
  const [opacity] = useState(() => new Animated.Value(0))
  // What moveTo returns becomes the cleanup of the effect, so it has to be a function or
  // undefined.
  useEffect(() => moveTo(opacity, 1, FADE_MS), [opacity])
  return <Animated.View style={[styles.figures, { opacity }]}>{children}</Animated.View>
}

/**
 * Depending on what useAnalyticsChart found, reload repeats the search or asks for the search key
 * again. The notice is the same for both.
 */
function ErrorState({ reload }: { reload: () => void }) {
  return (
    <Container role="alert" backgroundColor={colors.errorLightP1} style={styles.notice}>
      <Txt color={colors.errorLess1} align="center">
        We had trouble loading this report. Please click “Reload” to try again.
      </Txt>
      <Container horizontal centered flexWrap="wrap" gap="x4">
        <SVGImages id="computer-girl-error" size={PICTURE_SIZE} testID="no-result-guy-image" />
        <Btn
          outlineError
          iconName="rotate-cw"
          text="Reload"
          borderRadius={borderRadius.circle}
          onPress={reload}
        />
      </Container>
    </Container>
  )
}

export function NoResult({ showImage }: { showImage?: boolean }) {
  return (
    <Container backgroundColor={colors.blueLightPlus3} style={styles.notice}>
      <Txt bold align="center">
        No Sold Items Found
      </Txt>
      <Txt align="center">Please change the filters or come back after selling an item.</Txt>
      {showImage && <SVGImages id="no-result-guy" size={PICTURE_SIZE} testID="no-result-guy-image" />}
    </Container>
  )
}

const styles = StyleSheet.create({
  figures: { gap: sizes.x5 },
  notice: { alignItems: 'center', gap: sizes.x1, padding: sizes.x4, borderRadius: borderRadius.base },
})
