/*
 * Checks when a save has to wait for a marketplace's size look-up. The form runs the size hook
 * beside a second before-save step that stands for a photo upload. Both promises stay open until a
 * test settles them, and `ended` records which saves got through.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { FormProvider, useForm, useFormContext } from 'react-hook-form'
import { useBeforeSave, useWaitForValues } from '#/forms/values/beforeSave'
import { useSizeFieldOverride } from './useSizeFieldOverride'

const mockLookUp = jest.fn()

jest.mock('#/core/http/HTTPClientContext', () => ({ useApiClient: () => undefined }))
// Jest lifts this call above the declaration of `mockLookUp`, so the mock is read only once a
// mapper is called.
jest.mock('#/marketplaces/sizes/sizeServices', () => ({ getSizeMapper: () => mockLookUp() }))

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

async function openForm() {
  // Each look-up shares one promise, so a single answer settles those asked before and after a
  // size change.
  const [lookUp, upload] = [Promise.withResolvers<object>(), Promise.withResolvers<void>()]
  mockLookUp.mockReturnValue(lookUp.promise)
  const ended: string[] = []
  const { result } = await renderHook(
    () => {
      useSizeFieldOverride('mercari')
      useBeforeSave(() => upload.promise.then(() => []))
      return { ...useFormContext(), wait: useWaitForValues() }
    },
    { wrapper: Form },
  )
  return {
    ended,
    save: (name: string, toListOn?: string) =>
      void result.current.wait(toListOn).then(() => ended.push(name)),
    changeSize: (part: 'option' | 'categoryId', value: string) =>
      act(async () => result.current.setValue(`generalDetails.size.${part}`, value)),
    finishUpload: () => act(async () => upload.resolve()),
    // An empty match writes no field, yet it counts as an answer and moves the followed size on.
    answer: () => act(async () => lookUp.resolve({})),
  }
}

test("a marketplace's late size holds back a listing there, and a save only of a changed size", async () => {
  const { ended, save, changeSize, finishUpload, answer } = await openForm()
  await finishUpload()
  save('another field')
  save('a listing there', 'mercari')
  // Lets pending promise callbacks run, so a save that is free to end has ended before the check.
  await act(async () => {})
  expect(ended).toEqual(['another field'])
  // The option is still 'M', but the size is compared with its category, so this counts as a
  // changed size.
  await changeSize('categoryId', 'shoes')
  save('the size')
  await act(async () => {})
  expect(ended).toEqual(['another field'])

  await answer()
  expect(ended).toHaveLength(3)
})

test('a size that changes while a save waits for photos is not stored beside the old copies', async () => {
  const { ended, save, changeSize, finishUpload, answer } = await openForm()
  save('the photo')
  // The save began while the size was unchanged, so its reason to wait for the look-up arises only
  // now.
  await changeSize('option', 'L')
  await finishUpload()
  expect(ended).toEqual([])

  await answer()
  expect(ended).toEqual(['the photo'])
})
