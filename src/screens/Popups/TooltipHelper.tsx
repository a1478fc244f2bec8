/*
 * Shows a tooltip's text centred, or renders it unchanged when it is not a string.
 */
import { Txt } from '#/components/BaseElements/Txt'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'

export function TooltipHelper({ text }: PopupViewProps<'tooltipHelper'>) {
  return typeof text === 'string' ? <Txt align="center">{text}</Txt> : text
}
