/*
 * Holds the request that the sheet shows and hands out the actions that change it. State and
 * actions travel in separate contexts, and the actions are memoised, so a component that reads
 * only the actions does not render again when a view opens or closes.
 */
import { type ReactNode, use, useEffect, useMemo, useRef, useState } from 'react'
import type { PopupRequest } from './PopupViewProps'
import { type PopupActions, PopupActionsContext, type PopupState, PopupStateContext } from './popupContexts'
import { ViewContent } from './ViewContent'

const CLOSED: PopupState = {}

/** A sheet of its own over its children. While closed it mounts nothing. */
export function PopupProvider({ children }: { children: ReactNode }) {
  const [state, setState] = useState(CLOSED)
  const enclosing = use(PopupActionsContext)
  const isMounted = useRef(true)

  // The flag is set again in the effect, since React's strict mode runs the cleanup once and then
  // the effect anew on the same ref.
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])

  const actions = useMemo<PopupActions>(
    () => ({
      setView: setState,
      removeView: () => setState(CLOSED),
      // Requests are compared by identity: pass the very object that was given to `setView`, as an
      // equal copy leaves the sheet unchanged.
      replaceView: (shown, next) => setState((current) => (current === shown ? (next ?? CLOSED) : current)),
      announce(request, headerTitle) {
        if (!enclosing) setState({ ...request, props: { headerTitle, ...request.props } } as PopupRequest)
        else if (isMounted.current) setState(request)
        else enclosing.announce(request, headerTitle)
      },
    }),
    [enclosing],
  )

  return (
    <PopupActionsContext value={actions}>
      <PopupStateContext value={state}>
        {children}
        {state.view && <ViewContent {...state} />}
      </PopupStateContext>
    </PopupActionsContext>
  )
}
