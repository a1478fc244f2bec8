/*
 * Draws a help mark whose press asks the enclosing popup provider to show the `tooltipHelper` view
 * with the given text, in place of any view then open.
 */
import type { ReactNode } from 'react'
import { Icon } from '../BaseElements/Icon'
import { colors } from '../theme'
import { usePopupActions } from './popupContexts'

interface Props {
  text: ReactNode
  accessibilityLabel: string
  color?: string
  testID?: string
}

/** A question mark that explains its neighbour in a sheet. */
export function HelpIcon({ text, color = colors.blackLightPlus1, ...props }: Props) {
  const { setView } = usePopupActions()
  return (
    <Icon
      name="help"
      size={18}
      color={color}
      onPress={() => setView({ view: 'tooltipHelper', props: { text } })}
      {...props}
    />
  )
}
