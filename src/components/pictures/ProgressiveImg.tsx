/*
 * Shows a picture with a loader over it until that picture has loaded or failed. It remembers the
 * address that settled last and compares it with the current one while rendering, so a new address
 * brings the loader back at once, with no effect to reset it. Without an address it draws nothing,
 * not even the frame.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CustomLoader } from '../loaders/CustomLoader'

interface Props {
  source?: { uri?: string }
  width?: DimensionValue
  height?: DimensionValue
  resizeMode?: 'cover' | 'contain'
  style?: StyleProp<ViewStyle>
  styleLoading?: StyleProp<ViewStyle>
  alt?: string
  testID?: string
}

export function ProgressiveImg({
  source,
  width,
  height,
  resizeMode = 'cover',
  style,
  styleLoading,
  alt = '',
  testID,
}: Props) {
  // The address, not a flag: a list hands a recycled row another picture.
  const [settledUri, setSettledUri] = useState<string>()
  const uri = source?.uri
  if (!uri) return null

  // A failure settles too, or the loader would stay for good. The closure holds the address of its
  // own render.
  const settle = () => setSettledUri(uri)
  return (
    <View style={[styles.frame, { width, height }, style]} testID={testID}>
      <Image
        source={{ uri }}
        recyclingKey={uri}
        contentFit={resizeMode}
        accessible={Boolean(alt)}
        accessibilityLabel={alt}
        onLoad={settle}
        onError={settle}
        style={StyleSheet.absoluteFill}
      />
      {settledUri !== uri && (
        <View style={[styles.loading, styleLoading]}>
          <CustomLoader height={20} testID="image-loader" />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  loading: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
})
