/*
 * Draws the back arrow in a pressable square as high as the header, whose height is defined here
 * for both. `disabled` greys the arrow and also reaches the pressable through the spread.
 */
import { ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { Icon } from '../BaseElements/Icon'
import { colors } from '../theme'

export const HEADER_HEIGHT = 56

export interface BackButtonProps {
  onPress: () => void
  testID?: string
  disabled?: boolean
}

export function BackButton({ testID = 'back-button', ...props }: BackButtonProps) {
  return (
    <ClickableViewComponent
      aria-label="Back"
      centered
      width={HEADER_HEIGHT}
      height={HEADER_HEIGHT}
      testID={testID}
      {...props}
    >
      <Icon name="arrow-left" size={24} color={props.disabled ? colors.blackLightPlus2 : colors.blue} />
    </ClickableViewComponent>
  )
}
