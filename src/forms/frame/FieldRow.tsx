import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { FieldLabel } from '#/components/inputs/FieldLabel'
import { colors, sizes, TOUCH_TARGET } from '#/components/theme'
import { useTranslation } from '#/core/i18n/useTranslation'
import { useOverrideFieldState } from '#/forms/overrides/useOverrideFieldState'
import type { FieldProps } from './IsolatedField'
import { useFieldRow } from './useFieldRow'

/** More than any screen shows on one line. Laying out a whole description at each key would be slow. */
const LONGEST_LINE = 200

interface Props {
  field: FieldProps
  /** The value in words. */
  text: string
  /** Drawn in place of the text: chips, pictures. */
  children?: ReactNode
  isLoading?: boolean
  /** The label takes the accent colour, as that of a filter in use does. */
  isActive?: boolean
  /** A button in place of the chevron. */
  action?: ReactNode
  /** A hint under the line. */
  note?: string
}

// A typed key changes a row's text and nothing else.
const Label = memo(FieldLabel)
const Chevron = memo(Icon)

/** One line of a form: the label, the value or what is wrong with it, and the way to the editor. */
export function FieldRow({ field, text, children, isActive, action, note, ...props }: Props) {
  const { name, label, accessory: Accessory } = field
  const { open, error, isLocked } = useFieldRow(field)
  const override = useOverrideFieldState(name)
  const isLoading = props.isLoading || field.isLoading
  const { t } = useTranslation()
  const line = isLoading ? 'Loading...' : text.slice(0, LONGEST_LINE).replace(/\s+/g, ' ')
  const ink = isLocked ? colors.grayDark : colors.blackLightPlus1

  return (
    <View style={[styles.row, isLocked && styles.locked, Boolean(error) && styles.wrong]}>
      {/* All of the line can be pressed. For assistive tools the label is the button, and the value follows it. */}
      <ClickableViewComponent
        role="group"
        accessible={false}
        tabIndex={-1}
        disabled={isLocked}
        onPress={open}
        style={styles.content}
      >
        <ClickableViewComponent
          accessibilityLabel={`${t(label ?? name)} View`}
          disabled={isLocked}
          onPress={open}
          style={[styles.label, Boolean(line || error || children) && styles.labelBesideValue]}
        >
          <Label
            name={name}
            label={label}
            required={field.required}
            hasError={Boolean(error)}
            unsynced={override?.enabled ?? isActive}
            styleLabel={isLocked && !error && styles.lockedLabel}
          />
        </ClickableViewComponent>
        <View style={styles.shownValue}>
          {error ? (
            <Txt.BoldError numberOfLines={1} testID={`${name}-error-text`}>
              {error}
            </Txt.BoldError>
          ) : (
            (!isLoading && children) || (
              <Txt numberOfLines={1} color={ink} testID={`${name}-${isLoading ? 'loading' : 'value'}`}>
                {line}
              </Txt>
            )
          )}
        </View>
        {Accessory && !error && !isLoading && <Accessory name={name} suffix />}
        {!isLocked && !action && (
          <Chevron
            name="chevron-right"
            size={16}
            color={error ? colors.error : ink}
            testID={`${name}-icon`}
          />
        )}
      </ClickableViewComponent>
      {action}
      {note ? (
        <Txt.Small color={colors.grayDark} style={styles.note} testID={`${name}-helperText`}>
          {note}
        </Txt.Small>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', backgroundColor: colors.white },
  locked: { backgroundColor: colors.grayLightPlus1 },
  wrong: { backgroundColor: colors.errorLightP1 },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.x1,
    minHeight: 52,
    paddingHorizontal: sizes.x3,
  },
  note: { width: '100%', paddingHorizontal: sizes.x3, paddingBottom: sizes.x3, marginTop: -sizes.x1 },
  label: { justifyContent: 'center', minHeight: TOUCH_TARGET, flexShrink: 1 },
  labelBesideValue: { maxWidth: '70%' },
  lockedLabel: { color: colors.grayDark },
  shownValue: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center' },
})
