/*
 * Presets a white, rounded and padded container; the caller's properties replace these defaults,
 * and its style lies over the shadow.
 */
import { borderRadius, colors, shadow } from '../theme'
import { Container, type ContainerProps } from './Container'

export function Card({ style, ...props }: ContainerProps) {
  return (
    <Container
      backgroundColor={colors.white}
      borderRadius={borderRadius.base}
      padding="x4"
      {...props}
      style={[shadow.card, style]}
    />
  )
}
