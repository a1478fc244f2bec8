/*
 * A text input for searching, with a magnifier that turns into a cross once there is text. Its own
 * `frameStyle` is joined with the caller's, whose entries win.
 */
import { StyleSheet } from 'react-native'
import { Icon } from '../BaseElements/Icon'
import { borderRadius, colors } from '../theme'
import { Input, type InputProps } from './Input'

/**
 * Both are required here, though optional in `InputProps`: the value decides which icon shows, and
 * the cross empties the text through `onChangeText`.
 */
interface Props extends InputProps {
  value: string
  onChangeText: (text: string) => void
  /** The name of the mark that empties the input. */
  clearLabel?: string
  clearTestID?: string
}

export function SearchInput({ frameStyle, clearLabel = 'Clear search', clearTestID, ...props }: Props) {
  // Goes the same way as typing, so the caller cannot tell a cleared text from one deleted by
  // hand.
  const clear = () => props.onChangeText('')
  return (
    <Input
      role="searchbox"
      enterKeyHint="search"
      autoCapitalize="none"
      autoCorrect={false}
      frameStyle={[styles.frame, frameStyle]}
      right={
        props.value ? (
          <Icon
            name="x"
            color={colors.blackLightPlus1}
            accessibilityLabel={clearLabel}
            testID={clearTestID}
            onPress={clear}
          />
        ) : (
          <Icon name="search" color={colors.blackLightPlus1} />
        )
      }
      {...props}
    />
  )
}

const styles = StyleSheet.create({ frame: { minHeight: 40, borderRadius: borderRadius.base } })
