/*
 * Draws a label as a rounded chip whose border and dot have the label's colour. With a search, the
 * name goes through `highlightText` first; without one it is drawn plain. The x gets no press
 * handler here, so the press has to be handled around the chip.
 */
import { StyleSheet, View } from 'react-native'
import { highlightText } from '#/core/text/highlightText'
import { Icon } from '../BaseElements/Icon'
import { TextHighlight } from '../BaseElements/TextHighlight'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, maxFontScale, sizes } from '../theme'

export interface LabelLook {
  name: string
  color?: string
}

interface Props {
  label: LabelLook
  search?: string
  /** For a chip that a press removes. */
  hasClose?: boolean
}

export function Label({ label, search = '', hasClose }: Props) {
  // With `||` an empty colour falls back to purple just as a missing one does.
  const color = label.color || colors.purple
  return (
    <View style={[styles.chip, { borderColor: color }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <TextHighlight
        Component={Txt.Small}
        medium
        numberOfLines={1}
        flexShrink={1}
        maxFontSizeMultiplier={maxFontScale.compact}
      >
        {search ? highlightText({ search, text: label.name }) : label.name}
      </TextHighlight>
      {hasClose && <Icon name="x" size={14} color={colors.blackLightPlus1} />}
    </View>
  )
}

/**
 * The chip may shrink and is never wider than its parent. Its text shrinks along with it, so a
 * long name is cut while the dot and the x keep their places.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: 6,
    minHeight: sizes.x6,
    maxWidth: '100%',
    paddingLeft: sizes.x2,
    paddingRight: 10,
    borderWidth: 1,
    borderRadius: borderRadius.circle,
    backgroundColor: colors.white,
  },
  dot: { width: sizes.x2, height: sizes.x2, borderRadius: sizes.x1 },
})
