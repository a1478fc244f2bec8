/*
 * Builds a form outside the component tree and wraps the hook in its provider, so that the test
 * and the hook work on the same form.
 */
import { renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import {
  createFormControl,
  type FieldValues,
  FormProvider,
  type UseFormProps,
  useForm,
} from 'react-hook-form'

/** For tests: runs a hook inside a form that starts with these values. */
export async function renderInForm<Result>(
  useHook: () => Result,
  values: FieldValues,
  options?: UseFormProps,
) {
  // `values` comes last, so it wins over `defaultValues` in the options.
  const form = createFormControl({ ...options, defaultValues: values })
  function Form({ children }: PropsWithChildren) {
    return <FormProvider {...useForm({ formControl: form.formControl })}>{children}</FormProvider>
  }
  return { form, ...(await renderHook(useHook, { wrapper: Form })) }
}
