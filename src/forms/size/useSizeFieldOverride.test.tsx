import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { FormProvider, useForm, useFormContext } from 'react-hook-form'
import { useWaitForValues } from '#/forms/values/beforeSave'
import { useSizeFieldOverride } from './useSizeFieldOverride'

const mockLookUp = Promise.withResolvers<object>()

jest.mock('#/core/http/HTTPClientContext', () => ({ useApiClient: () => undefined }))
jest.mock('#/marketplaces/sizes/sizeServices', () => ({ getSizeMapper: () => mockLookUp.promise }))

const CATEGORY = { id: '7', path: ['7'], displayName: 'Coats', displayPath: ['Coats'] }

function Form({ children }: { children: ReactNode }) {
  const form = useForm({
    defaultValues: {
      generalDetails: { size: { option: 'M', categoryId: 'coats' } },
      listings: { mercari: { overrides: { categoryV2: CATEGORY } } },
    },
  })
  return <FormProvider {...form}>{children}</FormProvider>
}

test("a marketplace's late size holds back a listing there, and a save only of a changed size", async () => {
  const { result } = await renderHook(
    () => {
      useSizeFieldOverride('mercari')
      return { ...useFormContext(), wait: useWaitForValues() }
    },
    { wrapper: Form },
  )
  const ended: string[] = []
  const save = (name: string, toListOn?: string) =>
    void result.current.wait(toListOn).then(() => ended.push(name))

  save('another field')
  save('a listing there', 'mercari')
  await act(async () => result.current.setValue('generalDetails.size.option', 'L'))
  save('the size')
  await act(async () => {})
  expect(ended).toEqual(['another field'])

  await act(async () => mockLookUp.resolve({}))
  expect(ended).toEqual(['another field', 'a listing there', 'the size'])
})
