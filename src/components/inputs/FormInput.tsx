/*
 * Binds one field of a react-hook-form form to an input: the value and error flow down, changes
 * and blurs go back. The caller's props come last, so an `onChangeText` given here replaces the
 * form's own handler.
 */
import type { ComponentType } from 'react'
import { type Control, type FieldPathByValue, type FieldValues, useController } from 'react-hook-form'
import { Input, type InputProps } from './Input'

interface Props<Values extends FieldValues> extends InputProps {
  control: Control<Values>
  /**
   * Accepts only paths whose value is a string, as a text input needs.
   */
  name: FieldPathByValue<Values, string>
  Component?: ComponentType<InputProps>
}

/** An `Input` that holds one text of a form and shows its error. */
export function FormInput<Values extends FieldValues>({
  control,
  name,
  Component = Input,
  ...props
}: Props<Values>) {
  const { field, fieldState } = useController({ control, name })
  return (
    <Component
      ref={field.ref}
      value={field.value}
      onChangeText={field.onChange}
      onBlur={field.onBlur}
      error={fieldState.error?.message}
      testID={`${name}-input`}
      {...props}
    />
  )
}
