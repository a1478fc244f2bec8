/*
 * Checks that the label hooks show what the server holds, through a first load, a save, two
 * refused changes and a delete. One hook call reads the state and the functions together, so each
 * change is made and observed through the same provider. The steps depend on each other: the
 * expected names carry over from one to the next.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { LabelsProvider } from '#/item/labels/LabelsProvider'
import { useLabelsState, useLoadedLabels } from '#/item/labels/labelsContexts'
import { useLabelsAPI } from '#/item/labels/useLabelsAPI'
import { controls } from '../support/controls'
import { allowTransactions } from './support/allowTransactions'
import { SignedInProviders } from './support/SignedInProviders'
import { signInNewSeller } from './support/signInNewSeller'

/**
 * Changes make a round trip to the server, which can outlast waitFor's default of one second.
 */
const PATIENCE = { timeout: 15_000 }

const wrapper = ({ children }: PropsWithChildren) => (
  <SignedInProviders>
    <LabelsProvider>{children}</LabelsProvider>
  </SignedInProviders>
)

test('the labels follow what the server confirms, and a refused change loses none and keeps its message', async () => {
  const seller = await signInNewSeller()
  allowTransactions()
  const offered: (number | undefined)[] = []
  await controls.setDocument(seller, `users/${seller.uid}/labels/old`, {
    id: 'old',
    name: 'Old',
    color: '#35C7A6',
  })
  const { result } = await renderHook(
    () => {
      // Runs on every render, so it also catches a list that was shown only briefly.
      offered.push(useLoadedLabels()?.length)
      return { ...useLabelsState(), ...useLabelsAPI() }
    },
    { wrapper },
  )
  // The names are sorted before they are compared, so callers must pass them in alphabetical
  // order.
  const expectLoaded = (...names: string[]) =>
    waitFor(() => {
      expect(result.current.status).toBe('loaded')
      expect(
        Object.values(result.current.labels)
          .map(({ name }) => name)
          .sort(),
      ).toEqual(names)
    }, PATIENCE)
  await expectLoaded('Old')

  // An empty id asks for a new label. The answer carries a generated id of 20 characters, and the
  // name has lost its outer spaces.
  const saved = await act(() => result.current.saveLabel({ id: '', name: ' Summer ', color: '#FF4677' }))
  expect(saved).toEqual({
    id: expect.stringMatching(/^\w{20}$/),
    name: 'Summer',
    color: '#FF4677',
    createdAt: expect.anything(),
  })
  await expectLoaded('Old', 'Summer')

  await controls.addFault(seller, { effect: 'refuseWrites' })
  // A refusal does not throw: saving resolves to undefined and deleting to false, and the reason
  // stays in the error state.
  expect(
    await act(() => result.current.saveLabel({ id: '', name: 'Refused', color: '#FF4677' })),
  ).toBeUndefined()
  expect(await act(() => result.current.deleteLabel('old'))).toBe(false)
  await expectLoaded('Old', 'Summer')
  expect(result.current.error?.message).toBeTruthy()

  await controls.clearFaults(seller)
  expect(await act(() => result.current.deleteLabel('old'))).toBe(true)
  await expectLoaded('Summer')
  // The server held at least one label throughout, so a length of 0 could only mean that labels
  // still loading were passed off as an empty list.
  expect(offered).not.toContain(0)
})
