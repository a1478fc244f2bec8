/*
 * Passes the loaded seller on to monitoring, analytics, support chat and surveys. It waits for the
 * enabled flags first, because they are part of what analytics gets. Without a loaded seller, just
 * the support chat is told, as an unidentified user.
 */
import { useEffect } from 'react'
import type { ProductAnalytics } from '#/core/analytics/createAnalyticsClient'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import { awaitEnabledFeatures } from '#/core/flags/flagClient'
import { monitoring } from '#/core/services/monitoring'
import { supportChat } from '#/core/services/supportChat'
import { identifyRefineUser } from '#/core/services/surveys'
import type { SessionUser } from '../UserData'
import { useUserSelectors } from '../userContexts'
import { userIdentity } from '../userIdentity'

/** Tells the outside services who the seller is. */
export function useIdentification(): void {
  const analytics = useProductAnalytics()
  const { isUserLoaded, userDetails } = useUserSelectors()
  const user = isUserLoaded() ? userDetails() : undefined

  useEffect(() => {
    if (!user) return supportChat.registerUnidentifiedUser()
    const { uid, createdAt, email } = user
    // Analytics gets the creation date as a trait, so a seller without one is logged and not
    // identified.
    if (!createdAt) {
      Logger()
        .extend('userEffects')
        .warn('User with missing UID or CreatedAt date', { uid, createdAt, email })
      return
    }

    // The flags may arrive after the seller has changed or logged out. The cleanup then keeps the
    // late answer from identifying the earlier one.
    let isCurrent = true
    awaitEnabledFeatures().then((flags) => isCurrent && identify(user, flags, analytics))
    return () => {
      isCurrent = false
    }
  }, [analytics, user])
}

function identify(user: SessionUser, flags: string[], analytics: ProductAnalytics) {
  const { uid, fullName: name, email, countryCode, createdAt } = userIdentity(user)
  const traits = { id: uid, name, email, country_code: countryCode }

  monitoring.setUser(traits)
  // The string holds just the flags with "mkt" in any case: ['MKT_banner', 'newCart'] gives
  // 'MKT_banner', while flags holds both.
  analytics.identify(uid, {
    ...traits,
    createdAt,
    flags,
    feature_flags_string: flags.filter((code) => /mkt/i.test(code)).join(', '),
  })
  supportChat.registerIdentifiedUser({ email, userId: uid })
  supportChat.updateUser({ email, userId: uid, name })
  identifyRefineUser(uid, { email, name })
}
