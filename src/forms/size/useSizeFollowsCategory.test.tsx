/*
 * Checks what becomes of a stored general size when the hook is given a category. The form opens
 * with a stored category and size, and the size is read back after the hook's effects have run.
 */
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { FormProvider, useForm, useFormContext } from 'react-hook-form'
import { useSizeFollowsCategory } from './useSizeFollowsCategory'

const option = { label: 'M', value: 'M' }

// A size that names no category is judged by the stored one: beside 'coats' it stays for 'coats',
// but 'shoes' empties its option and scale. Without a stored category it is kept and takes the
// first one chosen.
test.each([
  ['its own category', 'coats', { option, categoryId: 'coats' }, 'coats', { option, categoryId: 'coats' }],
  ['the stored category, though it names none', 'coats', { option }, 'coats', { option }],
  ['the first category of its item', undefined, { option }, 'coats', { option, categoryId: 'coats' }],
  ['no other category', 'coats', { option }, 'shoes', { option: null, scale: null, categoryId: 'shoes' }],
])('a stored size holds for %s', async (_, storedId, size, chosenId, expected) => {
  function Form({ children }: { children: ReactNode }) {
    const form = useForm({ defaultValues: { generalDetails: { categoryV2: { id: storedId }, size } } })
    return <FormProvider {...form}>{children}</FormProvider>
  }
  const { result } = await renderHook(
    () => {
      useSizeFollowsCategory(chosenId)
      return useFormContext()
    },
    { wrapper: Form },
  )
  expect(result.current.getValues('generalDetails.size')).toEqual(expected)
})
