import { createContext } from 'react'
import { createRequiredContext } from '#/core/store/createRequiredContext'
import type { PopupRequest, PopupViews } from './PopupViewProps'

export type PopupState = PopupRequest | { view?: undefined; props?: undefined }

export interface PopupActions {
  /** Shows the view in place of any that is shown. */
  setView(request: PopupRequest): void
  removeView(): void
  /** Follows a view with the next, or with none, unless the seller has closed it or opened another since. */
  replaceView(shown: PopupRequest, next?: PopupRequest): void
  /**
   * `setView` for the end of slow work. If this sheet's screen has been left, the sheet around it shows the view.
   * The outermost stands over any screen, so it shows a `headerTitle` that says what the view is about.
   */
  announce(request: PopupRequest, headerTitle?: string): void
}

/** The views are screens, which stand above most who mount a sheet: the app's root hands them down. */
export const PopupViewsContext = createContext<PopupViews>({})

export const [PopupStateContext, usePopupState] = createRequiredContext<PopupState>(
  'usePopupState must be used within a PopupProvider',
)

export const [PopupActionsContext, usePopupActions] = createRequiredContext<PopupActions>(
  'usePopupActions must be used within a PopupProvider',
)
