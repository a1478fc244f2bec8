/*
 * Checks writes to form fields against the real form library, with the value, the error and the
 * write function of a field read through one hook. The tests cover keys that hold path separators,
 * writes to a part of a list, drawings that must not happen and validation on change. Writes run
 * inside `act`, so the drawings they cause are done before the result is read.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { act } from '@testing-library/react-native'
import type { Resolver } from 'react-hook-form'
import { object, string } from 'yup'
import { keyedPath } from './keyedPath'
import { renderInForm } from './renderInForm.testing'
import { useFieldError } from './useFieldError'
import { useFieldValue } from './useFieldValue'
import { useWriteField } from './writeField'

const useField = (name: string) => ({
  value: useFieldValue(name),
  error: useFieldError(name),
  write: useWriteField(),
})

// "No. of Items" becomes "No␛46; of Items" in the path. The last key already looks escaped, so its
// own ␛ is escaped too, as "Size␛9243;46;", and it comes back unchanged.
test.each(["Men's Size", 'Size [EU]', 'No. of Items', 'Waist 32"', 'Size␛46;'])(
  'the key %s is stored as it is spelled, beside the others',
  async (key) => {
    const name = keyedPath('specifics', key)
    const { form, result } = await renderInForm(() => useField(name), { specifics: { Size: 'M', Men: 'x' } })
    // The error is set under the key as it is spelled, as validation would do; `useFieldError`
    // turns the escaped name back to find it.
    await act(() => form.setError(`specifics.${key}`, { message: 'Required' }))
    expect(result.current.error).toBe('Required')

    await act(() => result.current.write(name, 'L'))

    // The whole record is compared, since a keyed write replaces the record and must carry the
    // other keys over.
    expect(form.getValues()).toEqual({ specifics: { Size: 'M', Men: 'x', [key]: 'L' } })
    expect(result.current).toMatchObject({ value: 'L', error: undefined })
  },
)

test('a write to a part shows in the whole, marks it as changed and clears its error alone', async () => {
  const { form, result } = await renderInForm(() => useField('brands'), { brands: ['Old'], title: '' })
  await act(() => {
    form.setError('brands', { message: 'Unknown brand' })
    form.setError('title', { message: 'Required' })
  })

  // The error stands on `brands`, not on `brands[0]`, so the write has to look for it on the
  // wholes that the path is a part of.
  await act(() => result.current.write('brands[0]', 'New'))

  expect(result.current).toMatchObject({ value: ['New'], error: undefined })
  expect(form.getFieldState('brands').isDirty).toBe(true)
  expect(form.getFieldState('title').error?.message).toBe('Required')
})

test('a field is not drawn again for a write to another, however alike their paths', async () => {
  const useTitle = jest.fn(() => useField('item.title'))
  const { result } = await renderInForm(useTitle, { item: { title: 'Coat', titleNote: '' } })
  // Forgets the calls of the first drawing, so that only those caused by the write count.
  useTitle.mockClear()

  await act(() => result.current.write('item.titleNote', 'typed'))

  expect(useTitle).not.toHaveBeenCalled()
})

test('a form that validates on change judges the new value', async () => {
  // Mode "all" makes the write validate instead of just clearing the error: "Denim" has 5
  // characters against a limit of 3, while "Den" just fits.
  const resolver = yupResolver(object({ name: string().max(3, 'Too long') })) as Resolver
  const { result } = await renderInForm(() => useField('name'), { name: '' }, { mode: 'all', resolver })

  await act(() => result.current.write('name', 'Denim'))
  expect(result.current.error).toBe('Too long')
  await act(() => result.current.write('name', 'Den'))
  expect(result.current.error).toBeUndefined()
})
