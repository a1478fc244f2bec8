import { renderHook } from '@testing-library/react-native'
import { type ComponentType, Fragment, type PropsWithChildren } from 'react'
import {
  createFormControl,
  type FieldValues,
  FormProvider,
  type UseFormProps,
  useForm,
} from 'react-hook-form'

/** For tests: runs a hook inside a form that starts with these values, and under the `Provider` that it needs. */
export async function renderInForm<Result>(
  useHook: () => Result,
  values: FieldValues,
  { Provider = Fragment, ...options }: UseFormProps & { Provider?: ComponentType<PropsWithChildren> } = {},
) {
  const form = createFormControl({ ...options, defaultValues: values })
  function Form({ children }: PropsWithChildren) {
    return (
      <FormProvider {...useForm({ formControl: form.formControl })}>
        <Provider>{children}</Provider>
      </FormProvider>
    )
  }
  return { form, ...(await renderHook(useHook, { wrapper: Form })) }
}
