import { createContext, use } from 'react'
import type { PopupRequest, PopupViews } from './PopupViewProps'

export type PopupState = PopupRequest | { view?: undefined; props?: undefined }

export interface PopupActions {
  /** Shows the view in place of any that is shown. */
  setView(request: PopupRequest): void
  removeView(): void
}

/** The views are screens, which stand above most who mount a sheet: the app's root hands them down. */
export const PopupViewsContext = createContext<PopupViews>({})
export const PopupStateContext = createContext<PopupState | undefined>(undefined)
export const PopupActionsContext = createContext<PopupActions | undefined>(undefined)

export function usePopupState(): PopupState {
  const state = use(PopupStateContext)
  if (!state) throw new Error('usePopupState must be used within a PopupProvider')
  return state
}

export function usePopupActions(): PopupActions {
  const actions = use(PopupActionsContext)
  if (!actions) throw new Error('usePopupActions must be used within a PopupProvider')
  return actions
}
