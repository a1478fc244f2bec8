/*
 * Gives handlers a context object that stays the same while the session behind it moves on. The
 * current user, clients, flags and Firestore instance are kept in a ref, and the memoised object
 * reads that ref at the time of use. Settings are a plain property instead, and a change in them
 * replaces the whole object.
 */
import { deleteDoc, doc, type Firestore, getDoc, updateDoc } from 'firebase/firestore'
import { useMemo } from 'react'
import { awaitWrite } from '#/core/firebase/awaitWrite'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useDebounce } from '#/core/hooks/useDebounce'
import { useLatest } from '#/core/hooks/useLatest'
import { useHttpClients } from '#/core/http/HTTPClientContext'
import { openReturningPage } from '#/core/links/appLinks'
import type { AppLogger } from '#/core/logging/createLogger'
import { useUserSelectors } from '#/core/session/userContexts'
import { deviceFileTransfer } from '#/marketplaces/files/deviceFileTransfer'
import type { FileTransfer } from '#/marketplaces/files/FileTransfer'
import type { HandlerFlags, MarketplaceHandlerContext } from './MarketplaceHandlerContext'

/** Screens reload when their handlers change, so only new settings make a new context. */
export function useHandlerContext(logger: AppLogger, firestore: Firestore): MarketplaceHandlerContext {
  const selectors = useUserSelectors()
  // Debounced, so that a burst of changes to the settings need not make a new context for each of
  // them.
  const settings = useDebounce(selectors.settings())
  // A missing user identifier becomes "", since the context promises a string.
  const inputs = {
    logger,
    firestore,
    userId: selectors.userId() ?? '',
    clients: useHttpClients(),
    flags: useFlags(),
  }
  const latest = useLatest(inputs)

  // biome-ignore lint/correctness/useExhaustiveDependencies: `latest` is a ref, read at each use
  return useMemo(() => {
    // Resolved at each call, so an operation goes to the Firestore instance that is current at
    // that moment.
    const documentAt = (path: string) => doc(latest.current.firestore, path)
    // Settings and logger are fixed when the object is built. A logger passed in later takes
    // effect only with the next change of settings.
    const seller: Omit<MarketplaceHandlerContext, keyof FileTransfer> = {
      settings,
      logger: latest.current.logger,
      get userId() {
        return latest.current.userId
      },
      get functionsClient() {
        return latest.current.clients.functions
      },
      get apiClient() {
        return latest.current.clients.api
      },
      get flags() {
        return latest.current.flags
      },
      // Firestore's `data()` gives undefined for a document that does not exist; the context
      // promises null.
      getFirebaseDoc: async <Data>(path: string) => ((await getDoc(documentAt(path))).data() as Data) ?? null,
      updateFirebaseDoc: (path, data) => awaitWrite(updateDoc(documentAt(path), data)),
      deleteFirebaseDoc: (path) => awaitWrite(deleteDoc(documentAt(path))),
      openURL: openReturningPage,
    }
    // Not a spread: compiled, it would read each getter once and keep the value.
    return Object.assign(seller, deviceFileTransfer)
  }, [settings])
}

/**
 * Each flag has its own hook call, and React needs these calls in the same order at each render,
 * so none may be made conditional.
 */
function useFlags(): HandlerFlags {
  return {
    MULTI_QUANTITY_ITEMS: useIsFlagEnabled('MULTI_QUANTITY_ITEMS'),
    MERCARI_FALLBACK_SERVER: useIsFlagEnabled('MERCARI_FALLBACK_SERVER'),
    MERCARI_LIST_FALLBACK_TAB: useIsFlagEnabled('MERCARI_LIST_FALLBACK_TAB'),
    POSHMARK_AUTODELIST_OFFERS: useIsFlagEnabled('POSHMARK_AUTODELIST_OFFERS'),
  }
}
