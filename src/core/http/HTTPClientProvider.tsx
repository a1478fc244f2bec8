import { type PropsWithChildren, useMemo, useState } from 'react'
import { getESClient } from '#/core/search/getESClient'
import { useUserSelectors } from '#/core/session/userContexts'
import { getFunctionsBaseURL } from '#/core/settings/getFunctionsBaseURL'
import { apiFactory } from './apiFactory'
import { HTTPClientContext } from './HTTPClientContext'
import { injectHeadersInterceptor } from './injectHeadersInterceptor'
import { injectTokenInterceptor } from './injectTokenInterceptor'
import { withTokenFactory } from './withTokenFactory'

// These two hold nothing of a seller, so they keep their identity and restart nobody's effects.
function createBackEndClients() {
  const interceptors = [injectTokenInterceptor, injectHeadersInterceptor]
  return { api: apiFactory(), functions: withTokenFactory(getFunctionsBaseURL('us-central1'), interceptors) }
}

/** The last search key that was loaded: it stays while the service keys reload or fail. */
function useSearchKey(): string | undefined {
  const { userAuthKeys, userId } = useUserSelectors()
  const authKeys = userAuthKeys()
  const loadedKey = userId() && authKeys.status === 'loaded' && authKeys.keys?.elasticsearch?.userRoleApiKey
  const [searchKey, setSearchKey] = useState<string>()

  if (loadedKey && loadedKey !== searchKey) setSearchKey(loadedKey)
  return searchKey
}

export function HTTPClientProvider({ children }: PropsWithChildren) {
  const [backEndClients] = useState(createBackEndClients)
  const searchKey = useSearchKey()
  const clients = useMemo(
    () => ({ ...backEndClients, es: searchKey ? getESClient(searchKey) : undefined }),
    [backEndClients, searchKey],
  )
  return <HTTPClientContext value={clients}>{children}</HTTPClientContext>
}
