import { Image, type ImageStyle } from 'expo-image'
import { useEffect } from 'react'
import { type StyleProp, StyleSheet } from 'react-native'
import { Logger } from '#/core/context/Logger'
import { type SVGImageID, svgFiles } from './svgFiles'

interface Props {
  /** Any text: one without a picture draws nothing. */
  id: SVGImageID | (string & {})
  /** Without it the picture grows to the `maxWidth` and `maxHeight` of its style. */
  size?: number
  style?: StyleProp<ImageStyle>
  /** Without it the picture is an ornament, which a screen reader passes over. */
  accessibilityLabel?: string
  testID?: string
}

const hasSVGImage = (id: string): id is SVGImageID => Object.hasOwn(svgFiles, id)

export function SVGImages({ id, size, style, accessibilityLabel = '', testID = id }: Props) {
  useEffect(() => {
    if (!hasSVGImage(id)) Logger().info(`SVGImage: ${id} not found`)
  }, [id])

  if (!hasSVGImage(id)) return null
  const { maxWidth, maxHeight } = StyleSheet.flatten(style) ?? {}
  return (
    <Image
      source={svgFiles[id]}
      contentFit="contain"
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={[{ width: size ?? maxWidth, height: size ?? maxHeight }, style]}
    />
  )
}
