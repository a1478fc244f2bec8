/*
 * Gives the tree below it one client for sending offers and, while the feature flag is on, keeps
 * that client's background streams subscribed. The client is built once and reads its changing
 * dependencies through a ref, so new settings reach it without a new client. One effect runs the
 * bulk sending, and one component for each offer marketplace runs a watch. With the flag off the
 * client is still there, but nothing here listens to its requests to send.
 */
import { mapValues } from 'es-toolkit'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import { handleException } from '#/core/errors/handleException'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useLatest } from '#/core/hooks/useLatest'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { useCountryCode } from '#/core/session/useCountryCode'
import { connectionsSelectors } from '#/marketplaces/connections/store/connectionsSelectors'
import { useConnectionState } from '#/marketplaces/connections/useConnectionState'
import { useNoticeExpiredConnection } from '#/marketplaces/connections/useNoticeExpiredConnection'
import { useMarketplaceHandlers } from '#/marketplaces/handler/useMarketplaceHandlers'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { noticingExpiry } from './engine/noticingExpiry'
import { SendOffersClient, SendOffersClientContext, useSendOffersClient } from './engine/SendOffersClient'
import { ServerClient } from './engine/ServerClient'
import { sendOfferActions } from './store/sendOfferActions'
import { useSendOffersState } from './store/sendOffersState'
import { useSendOfferMarketplaces } from './useSendOfferMarketplaces'

/** Sends offers and watches for likes for as long as the seller is signed in, whichever tab is open. */
export function SendOffersGlobalProvider({ children }: PropsWithChildren) {
  const isEnabled = useIsFlagEnabled('MOB_SEND_OFFERS')
  return (
    <SendOffersClientContext value={useLastingClient()}>
      {children}
      {isEnabled && <GlobalEffects />}
    </SendOffersClientContext>
  )
}

function useLastingClient() {
  const analytics = useProductAnalytics()
  const latest = useLatest({
    apiClient: useApiClient(),
    countryCode: useCountryCode(),
    marketplaceHandlers: useMarketplaceHandlers(),
    noticeExpiredConnection: useNoticeExpiredConnection(),
  })
  const [client] = useState(() =>
    SendOffersClient({
      logger: Logger().extend('sendOffers'),
      // These are getters because the object is built only once: a plain property would hold the
      // API client, country and handlers of the first render for good.
      get serverClient() {
        return ServerClient(latest.current.apiClient)
      },
      get countryCode() {
        return latest.current.countryCode
      },
      get marketplaceHandlers() {
        const { marketplaceHandlers, noticeExpiredConnection } = latest.current
        // The handlers are wrapped anew on each read, so two reads do not give the same objects.
        return mapValues(marketplaceHandlers, (handler) => noticingExpiry(handler, noticeExpiredConnection))
      },
      track(event, properties) {
        try {
          analytics.track(event, { ...properties, platform: 'mobile' })
        } catch (error) {
          handleException(error)
        }
      },
    }),
  )
  return client
}

function GlobalEffects() {
  const client = useSendOffersClient()

  useEffect(() => {
    const sending = client.bulkSendOffers$().subscribe()
    // The stream is ended before the store is reset, so that a run cut short cannot write its
    // results into the emptied store.
    return () => {
      sending.unsubscribe()
      sendOfferActions.reset()
    }
  }, [client])

  return useSendOfferMarketplaces().map((id) => <WatchEligibleItems key={id} marketplaceId={id} />)
}

/** The watch starts anew with another account, and when the seller opens or leaves its marketplace. */
function WatchEligibleItems({ marketplaceId }: { marketplaceId: OfferMarketplace }) {
  const client = useSendOffersClient()
  const accountId = useConnectionState(
    (state) => connectionsSelectors.marketplaceUser(state, marketplaceId)?.id,
  )
  const isActive = useSendOffersState((state) => state.activeMarketplace === marketplaceId)

  // The effect's body does not use accountId or isActive. They are dependencies only because a
  // change in either must end the old watch and start another.
  useEffect(() => {
    const watch = client.watchEligibleItems$(marketplaceId).subscribe()
    return () => watch.unsubscribe()
  }, [client, marketplaceId, accountId, isActive])

  return null
}
