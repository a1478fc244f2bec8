import { StyleSheet } from 'react-native'
import { Container } from '../BaseElements/Container'
import { CustomLoader } from '../loaders/CustomLoader'
import { colors } from '../theme'

/** Covers an embedded page until its first load has ended. */
export function PageLoader() {
  return (
    <Container centered backgroundColor={colors.white} style={StyleSheet.absoluteFill}>
      <CustomLoader testID="page-loader" />
    </Container>
  )
}
