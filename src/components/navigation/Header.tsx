/*
 * Lays out the bar at the top of a screen: a title between a left and a right side. It takes
 * finished elements and knows nothing of navigation, which `StackHeader` handles for it.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Txt } from '../BaseElements/Txt'
import { colors } from '../theme'
import { HEADER_HEIGHT } from './BackButton'

/**
 * Only a plain string gets this heading. A title given as an element is drawn as it is and has to
 * bring its own role.
 */
function HeaderTitle({ children }: { children: ReactNode }) {
  return (
    <Txt.Caption role="heading" align="center" numberOfLines={2}>
      {children}
    </Txt.Caption>
  )
}

interface Props {
  title: ReactNode
  left?: ReactNode
  right?: ReactNode
}

/** The same on every platform. The app's root keeps it clear of the top edge. */
export function Header({ title, left, right }: Props) {
  return (
    <View style={styles.header}>
      <View style={styles.side}>{left}</View>
      <View style={styles.title}>
        {typeof title === 'string' ? <HeaderTitle>{title}</HeaderTitle> : title}
      </View>
      <View style={[styles.side, styles.right]}>{right}</View>
    </View>
  )
}

/**
 * Equal growth from a basis of 0 makes both sides equally wide whatever they hold, which keeps the
 * title in the middle. In a header 400 wide the title takes at most 256, and each side then gets
 * 72.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: HEADER_HEIGHT,
    backgroundColor: colors.white,
  },
  side: { flexGrow: 1, flexBasis: 0, minWidth: HEADER_HEIGHT, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flexShrink: 1, maxWidth: '64%' },
})
