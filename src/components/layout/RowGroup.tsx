import { StyleSheet } from 'react-native'
import { Container, type ContainerProps } from '../BaseElements/Container'
import { borderRadius, colors } from '../theme'

/** Rows of one kind in one card. Each row is white itself; the lines between them are the gaps. */
export function RowGroup({ style, ...props }: ContainerProps) {
  return <Container {...props} style={[styles.group, style]} />
}

const styles = StyleSheet.create({
  group: {
    gap: 1,
    overflow: 'hidden',
    borderRadius: borderRadius.base,
    backgroundColor: colors.blackLightPlus3,
  },
})
