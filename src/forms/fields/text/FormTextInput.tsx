/*
 * Ties an `Input` to one path of the form: it shows the stored value as text and writes each
 * change back. It keeps no copy of its own, so a value written elsewhere, such as a corrected
 * quantity, appears in the input too.
 */
import { useMemo } from 'react'
import { Input, type InputProps } from '#/components/inputs/Input'
import { asText } from '#/core/text/asText'
import { useIphoneDelayedAutofocus } from '#/forms/frame/useIphoneDelayedAutofocus'
import { useFieldError } from '#/forms/values/useFieldError'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { FixText } from './FixText'

export interface FormTextInputProps extends Omit<InputProps, 'value' | 'onChangeText' | 'ref'> {
  name: string
  /** From the typed text to the stored one. */
  transform?: (text: string) => string | undefined
  prefix?: string
  suffix?: string
}

/** The bare input of a text in the form. Put it into a `LabelledInput`. */
export function FormTextInput({
  name,
  transform,
  prefix,
  suffix,
  autoFocus = false,
  ...props
}: FormTextInputProps) {
  const write = useWriteField()
  // Memoized to keep the element's identity while typing renders the input again.
  const left = useMemo(() => prefix && <FixText>{prefix}</FixText>, [prefix])
  const right = useMemo(() => suffix && <FixText>{suffix}</FixText>, [suffix])

  // A `transform` that returns undefined lets the typed text through, while an empty result is
  // stored. `props` come last, so the `invalid` of `MeasureInputs` wins over the part's own error.
  return (
    <Input
      testID={`${name}-input`}
      value={asText(useFieldValue(name))}
      invalid={Boolean(useFieldError(name))}
      onChangeText={(text) => write(name, transform?.(text) ?? text)}
      left={left}
      right={right}
      {...useIphoneDelayedAutofocus(autoFocus)}
      {...props}
    />
  )
}
