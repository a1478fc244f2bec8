import { type ReactNode, useMemo, useState } from 'react'
import { type PopupActions, PopupActionsContext, type PopupState, PopupStateContext } from './popupContexts'
import { ViewContent } from './ViewContent'

const CLOSED: PopupState = {}

/** A sheet of its own over its children. While closed it mounts nothing. */
export function PopupProvider({ children }: { children: ReactNode }) {
  const [state, setState] = useState(CLOSED)
  const actions = useMemo<PopupActions>(() => ({ setView: setState, removeView: () => setState(CLOSED) }), [])

  return (
    <PopupActionsContext value={actions}>
      <PopupStateContext value={state}>
        {children}
        {state.view && <ViewContent {...state} />}
      </PopupStateContext>
    </PopupActionsContext>
  )
}
