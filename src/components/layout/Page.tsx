import { Container, type ContainerProps } from '../BaseElements/Container'
import { colors, layoutStyles } from '../theme'

/** The scrolling body of a screen: cards on the grey ground, in a column that stays readable on a tablet. */
export function Page({ backgroundColor = colors.blackLightPlus3, testID, style, ...props }: ContainerProps) {
  return (
    <Container scrollable fill backgroundColor={backgroundColor} testID={testID}>
      <Container padding="x4" gap="x4" {...props} style={[layoutStyles.column, { flexGrow: 1 }, style]} />
    </Container>
  )
}
