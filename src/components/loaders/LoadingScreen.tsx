import { Container } from '../BaseElements/Container'
import { colors } from '../theme'
import { CustomLoader } from './CustomLoader'

/** For a screen that has nothing to show yet, and so nothing to dim. */
export function LoadingScreen({ testID = 'loading-screen' }: { testID?: string }) {
  return (
    <Container fill centered backgroundColor={colors.white} testID={testID}>
      <CustomLoader testID="loading-spinner" />
    </Container>
  )
}
