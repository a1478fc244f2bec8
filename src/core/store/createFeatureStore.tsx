import type { PropsWithChildren } from 'react'
import { BaseTralixProvider } from './BaseTralixProvider'
import { createRequiredContext } from './createRequiredContext'
import type { BoundActions, StoreSlice } from './useTralixCreateState'

/**
 * The provider and the two hooks of a slice. Each mounted provider starts from the slice's initial state.
 * Effects are children of the provider, so that they can use the hooks.
 *
 * `name` is what the hooks are called after: `use${name}State`, `use${name}Actions`, `${name}Provider`.
 */
export function createFeatureStore<State, Slice extends StoreSlice<State>>(
  name: string,
  slice: Slice & StoreSlice<State> & { getInitialState(): State },
) {
  const outside = (hook: string) => `use${name}${hook} must be used within a ${name}Provider`
  const [StateContext, useState] = createRequiredContext<State>(outside('State'))
  const [ActionsContext, useActions] = createRequiredContext<BoundActions<Slice>>(outside('Actions'))

  function Provider({ children }: PropsWithChildren) {
    return (
      <BaseTralixProvider<State, Slice>
        slice={slice}
        initialState={slice.getInitialState()}
        StateContext={StateContext}
        ActionsContext={ActionsContext}
      >
        {children}
      </BaseTralixProvider>
    )
  }

  /** `StateContext` is for a component that is also drawn outside the provider. */
  return { Provider, useState, useActions, StateContext }
}
