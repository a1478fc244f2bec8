/*
 * Shows a cover picture on a light grey ground, or a placeholder when the address is empty; the
 * given style can override the grey.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { NoPhoto } from '#/components/pictures/NoPhoto'
import { ProgressiveImg } from '#/components/pictures/ProgressiveImg'
import { colors } from '#/components/theme'

export function Cover({ uri, style }: { uri: string; style: StyleProp<ViewStyle> }) {
  if (!uri) return <NoPhoto style={style} />
  return <ProgressiveImg source={{ uri }} style={[{ backgroundColor: colors.grayLight }, style]} />
}
