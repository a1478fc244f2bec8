/*
 * Lays out the surroundings of an editor's input, which comes in as children. The field's name
 * ties the parts together: by it the label, the reset button and the alerts find the override and
 * the error of the same form value. The component holds no state of its own and does not touch the
 * input, so the caller must connect that to the same name.
 */
import type { ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { FieldLabel } from '#/components/inputs/FieldLabel'
import { colors } from '#/components/theme'
import { FieldResetButton } from '#/forms/overrides/FieldResetButton'
import { useOverrideFieldState } from '#/forms/overrides/useOverrideFieldState'
import { useFieldError } from '#/forms/values/useFieldError'
import { InputAlerts } from './InputAlerts'
import type { FieldProps } from './IsolatedField'

export interface LabelledInputProps
  extends Pick<FieldProps, 'name' | 'label' | 'required' | 'helperText' | 'accessory'> {
  /** Between the label and the input. */
  topHelperText?: string
  /**
   * Adds a notice beside the label and nothing more: the input stays drawn and is not disabled
   * here.
   */
  isLoading?: boolean
}

/** What stands around an editor's input: the label above, "Reset" or "Update" beside, help and error below. */
export function LabelledInput({ children, ...field }: LabelledInputProps & { children: ReactNode }) {
  // Renamed with a capital because JSX takes a lower-case tag for a built-in element.
  const { name, label, accessory: Accessory } = field
  // Read once and shared, so that the label's mark and the reset button show the same state.
  const override = useOverrideFieldState(name)
  // Only whether there is an error matters to the label. The text of it is drawn by the alerts
  // below, which look it up themselves.
  const hasError = Boolean(useFieldError(name))

  return (
    <Container gap="x2">
      <Container>
        <Container horizontal alignItems="center" justifyContent="space-between">
          <FieldLabel
            name={name}
            label={label}
            required={field.required}
            hasError={hasError}
            unsynced={override?.enabled}
          />
          {/* Beside the label, it comes and goes without moving what stands under the input. */}
          {field.isLoading && (
            <Txt.Hint role="status" accessibilityLabel="loading" testID={`${name}-loading`}>
              Loading...
            </Txt.Hint>
          )}
          {Accessory && <Accessory name={name} />}
        </Container>
        {field.topHelperText ? (
          <Txt.Small color={colors.grayDark} marginB="x4">
            {field.topHelperText}
          </Txt.Small>
        ) : null}
        <Container horizontal alignItems="flex-start" gap="x2">
          <Container fill>{children}</Container>
          <FieldResetButton state={override} />
        </Container>
      </Container>
      <InputAlerts name={name} helperText={field.helperText} />
    </Container>
  )
}
