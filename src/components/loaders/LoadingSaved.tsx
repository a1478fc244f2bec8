/*
 * Shows a finished save in the same panel as a running one, by giving LoadingSpinner a tick in a
 * circle to draw instead of its ring. iconColor colours the text too. It has no timer, so the
 * caller decides how long it stays.
 */
import { Container } from '../BaseElements/Container'
import { Icon } from '../BaseElements/Icon'
import { borderRadius, colors } from '../theme'
import { LoadingSpinner } from './LoadingSpinner'

interface Props {
  text?: string
  background?: string
  iconColor?: string
  testID?: string
}

export function LoadingSaved({
  text = 'Saved!',
  background = colors.tralixSuccess1,
  iconColor = colors.tralixSuccess2,
  testID = 'saved-container',
}: Props) {
  return (
    <LoadingSpinner text={text} textColor={iconColor} testID={testID}>
      <Container
        centered
        width={44}
        height={44}
        borderRadius={borderRadius.circle}
        backgroundColor={background}
      >
        <Icon name="check" size={24} strokeWidth={2.5} color={iconColor} />
      </Container>
    </LoadingSpinner>
  )
}
