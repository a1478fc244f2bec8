import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Container, type ContainerProps } from '../BaseElements/Container'
import { colors, layoutStyles } from '../theme'

interface Props extends ContainerProps {
  /** For a page with no bar below it: its end keeps clear of the screen's bottom edge. */
  safeArea?: boolean
}

const BottomInset = () => <View style={{ height: useSafeAreaInsets().bottom }} />

/** The scrolling body of a screen: cards on the grey ground, in a column that stays readable on a tablet. */
export function Page({ backgroundColor = colors.blackLightPlus3, safeArea, testID, style, ...props }: Props) {
  return (
    <Container scrollable fill backgroundColor={backgroundColor} testID={testID}>
      <Container padding="x4" gap="x4" {...props} style={[layoutStyles.column, { flexGrow: 1 }, style]} />
      {safeArea && <BottomInset />}
    </Container>
  )
}
