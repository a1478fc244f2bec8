/*
 * Checks how the label for several units follows the quantity of an item in a form. The hook runs
 * against a mocked label store, and quantities are set as a seller's edits or as an outside
 * update. What counts is the step between one unit and more, not the quantity alone.
 */
import { act } from '@testing-library/react-native'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { defaultMQLabel } from '#/item/labels/defaultMQLabel'
import type { UserLabel } from '#/model/UserLabel'
import { useMultiQuantityLabel } from './useMultiQuantityLabel'

/**
 * One object serves as both the label actions and the label API. Its name must start with "mock",
 * or Jest refuses its use in the hoisted factories below.
 */
const mockStore = {
  labels: undefined as UserLabel[] | undefined,
  setLabels: jest.fn(),
  saveMQLabel: jest.fn(),
}

jest.mock('#/item/labels/labelsContexts', () => ({
  // Read at each call, so that a test can change the labels and render again.
  useLoadedLabels: () => mockStore.labels,
  useLabelsActions: () => mockStore,
}))
jest.mock('#/item/labels/useLabelsAPI', () => ({ useLabelsAPI: () => mockStore }))

const BUILT_IN = defaultMQLabel.id

async function openItem(quantity: string, labels: UserLabel[] | undefined) {
  // Clears the calls of earlier tests; the mocks are shared, and one test counts an exact number
  // of calls.
  jest.clearAllMocks()
  mockStore.labels = labels
  const { form, rerender } = await renderInForm(() => useMultiQuantityLabel(true), {
    labels: ['vintage'],
    generalDetails: { quantity },
  })
  async function type(...quantities: string[]) {
    for (const typed of quantities) {
      // `shouldDirty` marks the change as an edit. Each quantity has its own `act`, so the hook
      // sees every step and not just the last.
      await act(async () => form.setValue('generalDetails.quantity', typed, { shouldDirty: true }))
    }
  }
  return { form, rerender, type }
}

// From 4 to 5 adds nothing, as the item had several units before. From 4 to 1 and back to 4 does
// add the label, and from 1 to 3 and back to 1 takes it off again.
it.each([
  ['1', ['3'], ['vintage', BUILT_IN]],
  ['1', ['3', '5'], ['vintage', BUILT_IN]],
  ['1', ['3', '1'], ['vintage']],
  ['4', ['5'], ['vintage']],
  ['4', ['1', '4'], ['vintage', BUILT_IN]],
])('an item of %s units, changed to %j, carries %j', async (stored, typed, labels) => {
  const { form, type } = await openItem(stored, [defaultMQLabel])
  await type(...typed)
  expect(form.getValues('labels')).toEqual(labels)
})

it('leaves the labels alone when another device changed the quantity', async () => {
  const { form } = await openItem('1', [])
  // The same step from 1 to 3 adds the label when typed; here the values come without being marked
  // as edited.
  await act(async () => form.setValues({ labels: ['vintage'], generalDetails: { quantity: '3' } }))
  expect(form.getValues('labels')).toEqual(['vintage'])
})

it.each([
  ['a renamed copy', { ...defaultMQLabel, name: 'Lots' }],
  ['a label of that name', { ...defaultMQLabel, id: 'own' }],
])('uses %s as it is', async (_, label) => {
  const { form, type } = await openItem('1', [label])
  await type('2')
  expect(form.getValues('labels')).toEqual(['vintage', label.id])
  expect(mockStore.saveMQLabel).not.toHaveBeenCalled()
})

it('makes the label only once it is known to be missing', async () => {
  const { type, rerender } = await openItem('1', undefined)
  await type('2')
  expect(mockStore.saveMQLabel).not.toHaveBeenCalled()

  mockStore.labels = []
  // Changing the mock renders nothing by itself, so the hook sees the empty list only now.
  await rerender(undefined)
  expect(mockStore.saveMQLabel).toHaveBeenCalledTimes(1)
})
