/*
 * Opens the labels editor on an item that carries "vintage" and "bin", under different states of
 * the seller's labels, and checks which ids the form still holds. An id may be dropped only when a
 * loaded list lacks it. While the labels load or have failed, the stored ids must survive the
 * opening.
 */
import { render, screen } from '@testing-library/react-native'
import { createFormControl, FormProvider, useForm } from 'react-hook-form'
import { parseException } from '#/core/errors/handleException'
import { LabelsStateContext } from '#/item/labels/labelsContexts'
import { getInitialState, type LabelsState } from '#/item/labels/labelsState'
import { TralixLabelsField } from './TralixLabelsField'

const onlyVintage = { vintage: { id: 'vintage', name: 'Vintage', color: '#FE9D48' } }
const error = parseException(new Error('The listener failed'))

it.each<[string, Partial<LabelsState>, string[]]>([
  ['are loading', { status: 'loading' }, ['vintage', 'bin']],
  ['are out of date', { status: 'error', error, labels: onlyVintage }, ['vintage', 'bin']],
  ['lack a deleted one', { status: 'loaded', labels: onlyVintage }, ['vintage']],
])('opening the editor while the labels %s', async (_, state, kept) => {
  // Made outside the component, so that the test can read the values that the editor writes.
  const form = createFormControl({ defaultValues: { labels: ['vintage', 'bin'] } })
  function Editor() {
    return (
      <LabelsStateContext value={{ ...getInitialState(), ...state }}>
        <FormProvider {...useForm({ formControl: form.formControl })}>
          <TralixLabelsField.Screen type="labels" name="labels" label="Tralix Labels" />
        </FormProvider>
      </LabelsStateContext>
    )
  }
  await render(<Editor />)

  expect(form.getValues('labels')).toEqual(kept)
  // The message belongs to the failed state alone; the old labels beside it do not hide it.
  expect(Boolean(screen.queryByText(error.message))).toBe(state.status === 'error')
})
