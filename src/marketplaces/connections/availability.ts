import { useMemo, useSyncExternalStore } from 'react'
import { useShallow } from 'zustand/react/shallow'
import { getInstance } from '#/core/flags/flagClient'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useUserSelectors } from '#/core/session/userContexts'
import { lookUp } from '#/model/lookUp'
import { getBetaMarketplaceFlag } from '#/model/marketplaces/betaMarketplaces'
import {
  LISTABLE_MARKETPLACES,
  type Marketplace,
  MOBILE_SUPPORTED_MARKETPLACES,
  type MobileMarketplace,
} from '#/model/marketplaces/marketplaces'
import {
  SUPPORTED_MARKETPLACES_BY_COUNTRY,
  sortMarketplaces,
} from '#/model/marketplaces/marketplacesByCountry'

/** The marketplaces that are switched on for the phone app. Those without a flag always are. */
export function useSupportedMarketplaces(): MobileMarketplace[] {
  const country = useCountryCode()
  const featureFlaggedMarketplaces: Partial<Record<MobileMarketplace, boolean>> = {
    etsy: useIsFlagEnabled('ETSY_ON_MOBILE_APP'),
    mercari: useIsFlagEnabled('MERCARI_ON_MOBILE_APP'),
    facebook: useIsFlagEnabled('FACEBOOK_ON_MOBILE_APP'),
    depop: useIsFlagEnabled('DEPOP_ON_MOBILE_APP'),
    grailed: useIsFlagEnabled('GRAILED_ON_MOBILE_APP'),
    shopify: useIsFlagEnabled('SHOPIFY_ON_MOBILE_APP'),
    vestiaire: useIsFlagEnabled('VESTIAIRE_ON_MOBILE_APP'),
    whatnot: useIsFlagEnabled('MOB_WHATNOT_INTEGRATION') || country === 'UK',
  }
  return useSameList(MOBILE_SUPPORTED_MARKETPLACES.filter((id) => featureFlaggedMarketplaces[id] ?? true))
}

/** The marketplaces offered to the seller, in the order in which the seller's country shows them. */
export function useCountrySupportedMarketplaces(): Marketplace[] {
  const seller = useUserSelectors()
  const country = seller.countryCode()
  const supported = useSupportedMarketplaces()
  const flags = getInstance()
  const closedBetas = useSyncExternalStore(flags.subscribe, () =>
    LISTABLE_MARKETPLACES.filter((id) => {
      const betaFlag = getBetaMarketplaceFlag(id, country)
      return betaFlag && !flags.isFeatureEnabled(betaFlag, seller.crossEnvUserId())
    }).join(),
  ).split(',')

  const offered: Marketplace[] =
    country === 'US'
      ? supported.filter((id) => id !== 'vinted')
      : (lookUp(SUPPORTED_MARKETPLACES_BY_COUNTRY, country) ?? []).filter(
          (id) => id !== 'sellhound' && !(country === 'UK' && id === 'facebook') && !closedBetas.includes(id),
        )
  return useSameList(offered.sort(sortMarketplaces(country)))
}

export function useNotSupportedMarketplaces(): Marketplace[] {
  const offered = useCountrySupportedMarketplaces()
  return useMemo(() => LISTABLE_MARKETPLACES.filter((id) => !offered.includes(id)), [offered])
}

/** The beta that a seller must accept before connecting the marketplace. The UK is not asked on the phone. */
export function getBetaMarketplaceFlagForMobile(marketplaceID: string, countryCode: string) {
  return countryCode === 'UK' ? '' : getBetaMarketplaceFlag(marketplaceID, countryCode)
}

/** Callers hang effects on these lists, so a list keeps its identity while its members stay. */
function useSameList<Member>(list: Member[]): Member[] {
  return useShallow(() => list)(undefined)
}
