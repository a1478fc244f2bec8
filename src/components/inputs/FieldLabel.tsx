/*
 * Draws the translated label of a form field, with a star if the field is required. The colour
 * comes from the field's state, and a field without a label takes up no room.
 */
import { type DimensionValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { useTranslation } from '#/core/i18n/useTranslation'
import { Txt } from '../BaseElements/Txt'
import { colors, sizes } from '../theme'

export interface FieldLabelProps {
  name: string
  label?: string
  required?: boolean
  styleLabel?: StyleProp<TextStyle>
  hasError?: boolean
  maxWidth?: DimensionValue
  /** For a label that is a sentence, and must be read to its end. */
  wraps?: boolean
  /** The marketplace's value no longer follows the general form. */
  unsynced?: boolean
  disabled?: boolean
  readonly?: boolean
}

/**
 * The first state that applies decides, so an error outranks the rest: a field that is both
 * disabled and in error has a red label, not a grey one.
 */
function labelColor({ hasError, unsynced, disabled, readonly }: FieldLabelProps) {
  if (hasError) return colors.error
  if (unsynced) return colors.blueDarkPlus3
  return disabled || readonly ? colors.blackLightPlus1 : colors.tralixBlack
}

/**
 * The whole `props` object is kept because `labelColor` reads the state flags from it. The return
 * for a missing or empty label must stay below `useTranslation`, as hooks have to run in the same
 * order at each render.
 */
export function FieldLabel(props: FieldLabelProps) {
  const { name, label, required, styleLabel, maxWidth, wraps } = props
  const { t } = useTranslation()
  if (!label) return null
  return (
    <View style={[styles.row, { maxWidth }]}>
      <Txt
        bold
        numberOfLines={wraps ? undefined : 1}
        flexShrink={1}
        color={labelColor(props)}
        style={styleLabel}
        testID={`${name}-label`}
      >
        {t(label)}
      </Txt>
      {required && (
        <Txt.BoldError flexShrink={0} testID={`${name}-required`}>
          {' *'}
        </Txt.BoldError>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexShrink: 1,
    minWidth: '20%',
    marginRight: sizes.x3,
    paddingVertical: sizes.x2,
  },
})
