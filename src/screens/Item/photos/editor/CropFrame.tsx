/*
 * Clips its children to a rounded square and, during cropping, covers them with a transparent
 * handle that takes the drags. It holds no position of its own: a drag is reported as a new pan,
 * and the picture moves when the changed edits come back.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDrag } from '#/components/inputs/useDrag'
import { borderRadius, colors } from '#/components/theme'
import { type PhotoEdits, panAfterDrag, type Size } from './photoEdits'

interface Props {
  picture: Size
  edits: PhotoEdits
  side: number
  isCropping: boolean
  onPan: (pan: PhotoEdits['pan']) => void
  children: ReactNode
}

/** The square through which the picture is seen, and under which it is dragged while it is cropped. */
export function CropFrame({ picture, edits, side, isCropping, onPan, children }: Props) {
  // Dividing by side turns points into shares of the frame: 30 points in a frame of 300 are 0.1.
  const drag = useDrag(
    () =>
      ({ dx, dy }) =>
        onPan(panAfterDrag(edits, picture, dx / side, dy / side)),
  )

  return (
    <View style={styles.frame} testID="edited-picture">
      {children}
      {isCropping && (
        <View {...drag} style={styles.handle}>
          <View style={[styles.third, styles.column]} />
          <View style={[styles.third, styles.row]} />
        </View>
      )}
    </View>
  )
}

/**
 * The two grid views span the middle third and draw four lines with their borders. They take no
 * pointer events, which leaves the drags to the handle.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: borderRadius.base, backgroundColor: colors.white },
  handle: { position: 'absolute', inset: 0 },
  third: { position: 'absolute', borderColor: colors.whiteLight, pointerEvents: 'none' },
  column: { top: 0, bottom: 0, left: '33.3%', right: '33.3%', borderLeftWidth: 1, borderRightWidth: 1 },
  row: { left: 0, right: 0, top: '33.3%', bottom: '33.3%', borderTopWidth: 1, borderBottomWidth: 1 },
})
