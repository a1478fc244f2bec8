/*
 * Mounts the provider around a small stock slice and checks how state and actions reach its
 * readers through separate contexts. One child reads the state and another only the actions, so
 * their renders can be told apart.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { BaseTralixProvider } from './BaseTralixProvider'
import { createRequiredContext } from './createRequiredContext'
import type { BoundActions } from './useTralixCreateState'

const slice = createSlice({
  name: 'stock',
  initialState: { units: 0 },
  reducers: {
    add(state, { payload }: PayloadAction<number>) {
      state.units += payload
    },
    clear: () => ({ units: 0 }),
  },
})

const [StateContext, useStockState] = createRequiredContext<{ units: number }>('No stock')
const [ActionsContext, useStockActions] = createRequiredContext<BoundActions<typeof slice>>('No stock')

test('a change reaches the readers of the state and leaves the readers of the actions alone', async () => {
  const seenActions: BoundActions<typeof slice>[] = []
  const Units = () => <Text>{useStockState().units} units</Text>
  function Actor() {
    // Adds one entry for each render, so the list's length is the number of renders.
    seenActions.push(useStockActions())
    return null
  }
  await render(
    <BaseTralixProvider
      slice={slice}
      initialState={{ units: 1 }}
      StateContext={StateContext}
      ActionsContext={ActionsContext}
    >
      <Units />
      <Actor />
    </BaseTralixProvider>,
  )

  // Starts from the provider's initial 1, not the slice's 0, so adding 2 must show 3.
  await act(() => seenActions[0]?.add(2))

  expect(screen.getByText('3 units')).toBeTruthy()
  // A second entry would mean that the state change had rendered the reader of the actions again.
  expect(seenActions).toHaveLength(1)
})

test('a hook outside its provider says so', async () => {
  await expect(renderHook(useStockState)).rejects.toThrow('No stock')
})
