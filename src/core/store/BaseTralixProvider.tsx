import type { Context, ReactNode } from 'react'
import { type BoundActions, type StoreSlice, useTralixCreateState } from './useTralixCreateState'

interface Props<State, Slice extends StoreSlice<State>> {
  slice: Slice & StoreSlice<State>
  initialState: NoInfer<State>
  StateContext: Context<NoInfer<State> | undefined>
  ActionsContext: Context<BoundActions<NoInfer<Slice>> | undefined>
  children?: ReactNode
}

/** Publishes state and actions apart, so that a component which only acts is not drawn again by a change. */
export function BaseTralixProvider<State, Slice extends StoreSlice<State>>({
  slice,
  initialState,
  StateContext,
  ActionsContext,
  children,
}: Props<State, Slice>) {
  const { state, actions } = useTralixCreateState<State, Slice>(slice, initialState)
  return (
    <ActionsContext value={actions}>
      <StateContext value={state}>{children}</StateContext>
    </ActionsContext>
  )
}
