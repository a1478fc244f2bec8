/*
 * Sets small, bold text for chart figures; a caller's props come last and so win.
 */
import { Txt, type TxtProps } from '#/components/BaseElements/Txt'
import { colors, maxFontScale } from '#/components/theme'

export const AxisText = (props: TxtProps) => (
  <Txt.XSmall
    bold
    tabular
    color={colors.blackLightPlus1}
    maxFontSizeMultiplier={maxFontScale.compact}
    {...props}
  />
)
