import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { useFieldError } from '#/forms/values/useFieldError'

interface Props {
  name: string
  helperText?: string
  isLoading?: boolean
}

/** The lines under an input: its help, the form's error about its value, and that something is on its way. */
export function InputAlerts({ name, helperText, isLoading }: Props) {
  const error = useFieldError(name)
  return (
    <>
      {helperText ? <Txt.Hint testID={`${name}-helperText`}>{helperText}</Txt.Hint> : null}
      {error ? (
        <Txt.Small role="alert" color={colors.error} testID={`${name}-error-text`}>
          {error}
        </Txt.Small>
      ) : null}
      {isLoading && (
        <Txt.Hint role="status" accessibilityLabel="loading" align="center" testID={`${name}-loading`}>
          Loading...
        </Txt.Hint>
      )}
    </>
  )
}
