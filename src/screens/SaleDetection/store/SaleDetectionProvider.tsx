/*
 * Provides the sale detection state and its actions, and keeps that state filled. The effects sit
 * in a component of their own beside the children because they use the contexts that the provider
 * sets up.
 */
import { type PropsWithChildren, useEffect } from 'react'
import { useDelayed } from '#/core/hooks/useDelayed'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import {
  SaleDetectionActionsContext,
  SaleDetectionStateContext,
  useSaleDetectionActions,
  useSaleDetectionSelectors,
} from './saleDetectionContexts'
import { getInitialState, saleDetectionState } from './saleDetectionState'
import { useExtensionEffect } from './useExtensionEffect'
import { useSaleDetectionAPI } from './useSaleDetectionAPI'

const DONE_SHOWN_MS = 500

function SaleDetectionEffects() {
  const api = useSaleDetectionAPI()
  const { endClearing } = useSaleDetectionActions()
  const { requestProps, dismissAllStatus } = useSaleDetectionSelectors()
  const { sortBy, page } = requestProps()

  // Kept apart from the fetch of sales, so a new page or order does not load the settings and last
  // sync again. Both effects depend on api: a new object on every render would repeat the requests
  // each time.
  useEffect(() => void Promise.all([api.getConfig(), api.getLastSync()]), [api])
  useEffect(() => void api.fetchSales({ sortBy, page }), [api, sortBy, page])
  // Leaves the "done" state visible for half a second before the clearing ends.
  useDelayed(dismissAllStatus() === 'done', DONE_SHOWN_MS, () => endClearing())
  useExtensionEffect()
  return null
}

export function SaleDetectionProvider({ children }: PropsWithChildren) {
  return (
    <BaseTralixProvider
      slice={saleDetectionState}
      initialState={getInitialState()}
      StateContext={SaleDetectionStateContext}
      ActionsContext={SaleDetectionActionsContext}
    >
      {children}
      <SaleDetectionEffects />
    </BaseTralixProvider>
  )
}
