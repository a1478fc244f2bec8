/*
 * Shows a form value as one row of text and edits it on a screen, as a single line, several lines
 * or money. The row's formatting is for reading only and leaves the stored value alone. The screen
 * gathers the props for money and for the return key in two objects and spreads them last, so they
 * win over the field's own.
 */
import type { ComponentProps } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Alert } from '#/components/messages/Alert'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { numberWithDecimals } from '#/core/forms/typingFilters'
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { useTranslation } from '#/core/i18n/useTranslation'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { isNumber } from '#/core/numbers/toNumber'
import { useCountryCode } from '#/core/session/useCountryCode'
import { asText } from '#/core/text/asText'
import { FieldRow } from '#/forms/frame/FieldRow'
import { type FormatViewValue, formatSafely } from '#/forms/frame/formatSafely'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { LengthCounter } from '#/forms/frame/LengthCounter'
import { useRowValue } from '#/forms/frame/useRowValue'
import { lookUp } from '#/model/lookUp'
import { FormTextInput, type FormTextInputProps } from './FormTextInput'

interface TextFieldProps
  extends FieldProps,
    Pick<
      FormTextInputProps,
      'multiline' | 'keyboardType' | 'transform' | 'prefix' | 'suffix' | 'placeholder'
    > {
  /** Money: shown with the seller's symbol, and typed with at most `decimals` decimals. */
  currency?: boolean
  /**
   * Absent, it counts as 2. It has no effect without `currency`, or when the field brings its own
   * `transform`.
   */
  decimals?: number
  /** Brings up a counter, but cuts nothing off. With 0 it counts without a limit. */
  maxLength?: number
  topHelperText?: string
  /**
   * Stands above the input, and only when it has a `text`.
   */
  warning?: ComponentProps<typeof Alert>
  formatViewValue?: FormatViewValue
}

const MULTILINE_HEIGHT = 160
/**
 * Keyed by the label before translation, so another label falls back to `MULTILINE_HEIGHT`. Inputs
 * of a single line get neither height.
 */
const HEIGHT_BY_LABEL = { Title: 112, Description: 275 }

function TextRow(field: TextFieldProps) {
  const currencySymbol = getUserCurrency(useCountryCode())
  // Text that is not a number is shown as it stands, not as an amount.
  const asMoney = (value: unknown) => {
    const text = asText(value)
    return isNumber(text) ? formatCurrency(text, { currencySymbol }) : text
  }
  // With `currency` set, the field's `formatViewValue` is ignored.
  const format = field.currency ? asMoney : (field.formatViewValue ?? asText)
  return <FieldRow field={field} text={formatSafely(format, useRowValue(field.name))} />
}

function TextScreen(field: TextFieldProps) {
  const { name, label = '', multiline, maxLength, warning, decimals = 2 } = field
  const { t } = useTranslation()
  const { goBack } = useAppNavigation()
  const currencySymbol = getUserCurrency(useCountryCode())
  // Without `currency` this is falsy and spreads to nothing. With it, the symbol and the numeric
  // keyboard replace the field's `prefix` and `keyboardType`, but a `transform` of the field's own
  // is kept.
  const money = field.currency && {
    prefix: currencySymbol,
    keyboardType: 'numeric' as const,
    transform: field.transform ?? ((text: string) => numberWithDecimals(text, decimals)),
  }
  // A title wraps, but has no line breaks.
  const closesOnReturn = (!multiline || label === 'Title') && {
    enterKeyHint: 'done' as const,
    blurOnSubmit: true,
    // Nothing has to be saved before leaving, since `FormTextInput` has written each change to the
    // form already.
    onSubmitEditing: () => goBack(),
  }

  return (
    <Container scrollable fill gap="x2" paddingB="x4">
      {warning?.text ? <Alert marginB="x2" {...warning} /> : null}
      <LabelledInput {...field}>
        <FormTextInput
          autoFocus
          name={name}
          accessibilityLabel={t(label)}
          placeholder={t(field.placeholder ?? label)}
          multiline={multiline}
          style={multiline && { height: lookUp(HEIGHT_BY_LABEL, label) ?? MULTILINE_HEIGHT }}
          keyboardType={field.keyboardType}
          transform={field.transform}
          prefix={field.prefix}
          suffix={field.suffix}
          {...money}
          {...closesOnReturn}
        />
      </LabelledInput>
      {maxLength !== undefined && <LengthCounter name={name} maxLength={maxLength} />}
    </Container>
  )
}

export const TextField = { View: TextRow, Screen: TextScreen } satisfies IsolatedField<TextFieldProps>
