/*
 * Keeps tab labels to one line; the caller's props come last and win.
 */
import { Txt, type TxtProps } from '#/components/BaseElements/Txt'
import { maxFontScale } from '#/components/theme'

export function TabLabel(props: TxtProps) {
  return <Txt.XSmall bold numberOfLines={1} maxFontSizeMultiplier={maxFontScale.compact} {...props} />
}
