/*
 * Shows the popup for a pressed chart element: an optional title, then a row with colour, name and
 * figures for each detail. The wording comes from useDetailWords, which also names the chart
 * marks, so both read alike.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { borderRadius, colors } from '#/components/theme'
import { useDetailWords } from './useDetailWords'

export function AnalyticsInfo({ title, labels }: PopupViewProps<'analyticsInfo'>) {
  const inWords = useDetailWords()
  return (
    <Container gap="x4">
      {title ? <Txt.Small align="center">{title}</Txt.Small> : null}
      {labels.map((detail) => {
        // The detail's key identifies its row, so keys within one popup must differ. A detail
        // without a colour gets a grey square.
        const { name, figures } = inWords(detail)
        return (
          <Container key={detail.key} testID="analyticsInfo-popup" horizontal alignItems="center" gap="x3">
            <Container
              testID="color"
              width={20}
              height={20}
              borderRadius={borderRadius.medium}
              backgroundColor={detail.color ?? colors.blackLightPlus2}
            />
            <Txt.Title fill>{name}</Txt.Title>
            <Txt.Title tabular>{figures}</Txt.Title>
          </Container>
        )
      })}
    </Container>
  )
}
