import { useRef } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { EmbeddedPage } from '#/components/EmbeddedPage/EmbeddedPage'
import type { EmbeddedPageHandle } from '#/components/EmbeddedPage/EmbeddedPageProps'
import { PageLoader } from '#/components/EmbeddedPage/PageLoader'
import { Alert } from '#/components/messages/Alert'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { colors } from '#/components/theme'
import { Logger } from '#/core/context/Logger'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useConnectionsAPI } from '#/marketplaces/connections/useConnectionsAPI'
import { getMarketplaceDeviceUserAgentSync } from '#/marketplaces/connections/userAgent'
import { cookieCheckerCode, FORM_SWITCHED_MESSAGE, getJSToInject, isShopifyLoginPage } from './pageScripts'
import { useLoginCheck } from './useLoginCheck'
import { useLoginScreen } from './useLoginScreen'

/** The marketplace's own log-in page. The screen closes once the session that it makes is connected. */
export function MarketplaceConnection({ route }: ScreenProps<'MarketplaceConnection'>) {
  const { marketplaceID } = route.params
  const { handler, connection } = useLoginScreen(marketplaceID)
  const onCookieChange = useLoginCheck(marketplaceID)
  const connections = useConnectionsAPI()
  const page = useRef<EmbeddedPageHandle>(null)

  const { login, register } = handler.urls
  const pageScript = getJSToInject(marketplaceID)
  const injectAgain = () => pageScript && page.current?.run(pageScript)
  const isLoginPage = (url: string) => url.includes(login) || url.includes(register)

  // A log-in that ends in a redirect has set its cookies before the next page's watcher starts.
  function onLoadEnd(url = login) {
    page.current?.run(cookieCheckerCode)
    void connections.getUser(marketplaceID, { quietly: isLoginPage(url) || isShopifyLoginPage(url) })
  }

  function onMessage(message: string) {
    if (message === FORM_SWITCHED_MESSAGE) injectAgain()
    if (!message.includes('Cookie:')) return
    Logger().debug('Getting vias Cookie event')
    onCookieChange()
  }

  return (
    <Container fill backgroundColor={colors.white}>
      {connection?.status === 'error' && <Alert error margin="x4" text={connection.error?.message} />}
      {/* A store address that was just saved reaches Shopify's handler a moment later. */}
      {login ? (
        <EmbeddedPage
          ref={page}
          uri={login}
          title={`${marketplaceNames(marketplaceID)} log-in`}
          userAgent={getMarketplaceDeviceUserAgentSync(marketplaceID)}
          pageScript={pageScript}
          onNavigate={(url) => isLoginPage(url) && injectAgain()}
          onLoading={(url) => isShopifyLoginPage(url) && injectAgain()}
          onLoadEnd={onLoadEnd}
          onMessage={onMessage}
        />
      ) : (
        <PageLoader />
      )}
    </Container>
  )
}
