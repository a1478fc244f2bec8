/*
 * Stands in for a missing picture with a grey box and an icon, which a screen reader meets as one
 * image, "No photo" unless the caller gives another label.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { Container } from '../BaseElements/Container'
import { Icon } from '../BaseElements/Icon'
import { colors } from '../theme'

interface Props {
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
}

export function NoPhoto({ style, accessibilityLabel = 'No photo' }: Props) {
  return (
    <Container
      accessible
      role="img"
      aria-label={accessibilityLabel}
      centered
      backgroundColor={colors.grayLight}
      style={style}
    >
      <Icon name="image" size={24} color={colors.blackLightPlus1} />
    </Container>
  )
}
