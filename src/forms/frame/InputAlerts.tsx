import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { useFieldError } from '#/forms/values/useFieldError'

interface Props {
  name: string
  helperText?: string
}

/** The lines under an input: its help, and the form's error about its value. */
export function InputAlerts({ name, helperText }: Props) {
  const error = useFieldError(name)
  return (
    <>
      {helperText ? <Txt.Hint testID={`${name}-helperText`}>{helperText}</Txt.Hint> : null}
      {error ? (
        <Txt.Small role="alert" color={colors.error} testID={`${name}-error-text`}>
          {error}
        </Txt.Small>
      ) : null}
    </>
  )
}
