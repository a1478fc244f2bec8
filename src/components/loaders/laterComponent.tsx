import type { ComponentType, ReactNode } from 'react'
import { useLookup } from '#/core/hooks/useLookup'
import type { LaterPart } from '#/core/parts/laterPart'
import { FailedState } from '../messages/FailedState'
import { LoadingScreen } from './LoadingScreen'

/**
 * A component of a later part, with a spinner in its place while the part is on its way.
 * Not `lazy`: React keeps a Suspense fallback for 300 ms, and a failed import for good.
 */
export function laterComponent<Module, Props extends object>(
  part: LaterPart<Module>,
  pick: (module: Module) => ComponentType<Props>,
) {
  return function Later(props: Props): ReactNode {
    const { loaded } = part
    const { failure, isLoading, retry } = useLookup(loaded ? undefined : part.load, null)
    if (!loaded)
      return failure && !isLoading ? <FailedState message={failure} onRetry={retry} /> : <LoadingScreen />
    const Component = pick(loaded)
    return <Component {...props} />
  }
}
