import type { PropsWithChildren } from 'react'
import { FormProvider, useForm } from 'react-hook-form'
import { useAnalyticsFilters } from '../store/useAnalyticsFilters'

/** The form that the labels row and the labels list share. It follows the store, which outlasts it. */
export function FilterForm({ children }: PropsWithChildren) {
  const form = useForm({ values: { labels: useAnalyticsFilters().labels } })
  return <FormProvider {...form}>{children}</FormProvider>
}
