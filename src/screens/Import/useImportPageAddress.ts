/*
 * Requests a link to the import page whenever no outcome is stored, and gives the caller either
 * the address or an error message. The effect and both returned callbacks share that one outcome:
 * clearing it starts a new request, and a page that fails to load replaces the address with a
 * network error.
 */
import { useEffect, useState } from 'react'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { createWebAppLink } from '#/marketplaces/webApp/createWebAppLink'
import { IMPORT_PAGE_PATH } from './importPage'

/** The signed-in address of the import page. Its token serves once, so every retry asks for a new one. */
export function useImportPageAddress() {
  const api = useApiClient()
  const [outcome, setOutcome] = useState<{ address?: string; error?: string }>()

  useEffect(() => {
    if (outcome) return
    let wanted = true
    createWebAppLink(api, { redirect: IMPORT_PAGE_PATH })
      .then(
        (address) => ({ address }),
        (error) => ({ error: handleException(error).message }),
      )
      .then((result) => wanted && setOutcome(result))
    // An answer that arrives after unmounting, or after api has changed, is dropped here and
    // cannot overwrite a newer outcome.
    return () => {
      wanted = false
    }
  }, [api, outcome])

  return {
    ...outcome,
    // While a request is still running the outcome is undefined already, so calling this then
    // starts no second request.
    retry: () => setOutcome(undefined),
    onLoadFailed: () =>
      setOutcome({ error: handleException(new TralixError(errorMessagesDict.networkError)).message }),
  }
}
