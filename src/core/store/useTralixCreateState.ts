import { bindActionCreators, type UnknownAction } from '@reduxjs/toolkit'
import { useMemo, useReducer, useState } from 'react'

type ActionCreators = Record<string, (...payload: never[]) => UnknownAction>

/** What a store needs of a `createSlice` result. */
export interface StoreSlice<State, Actions extends ActionCreators = ActionCreators> {
  reducer: (state: State, action: UnknownAction) => State
  actions: Actions
}

/** The slice's actions as components get them: calling one changes the state. */
export type BoundActions<Slice extends { actions: ActionCreators }> = {
  [Name in keyof Slice['actions']]: (...payload: Parameters<Slice['actions'][Name]>) => void
}

/** Live state of a slice, for as long as the component is mounted. The actions never change identity. */
export function useTralixCreateState<State, Slice extends StoreSlice<State>>(
  slice: Slice & StoreSlice<State>,
  initialState: NoInfer<State>,
): { state: State; actions: BoundActions<Slice> } {
  const [state, dispatch] = useReducer(slice.reducer, initialState)
  const [actions] = useState(
    () =>
      bindActionCreators(slice.actions, (action) => {
        dispatch(action)
        return action
      }) as unknown as BoundActions<Slice>,
  )
  return useMemo(() => ({ state, actions }), [state, actions])
}
