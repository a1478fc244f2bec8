/*
 * Gathers what the item operations depend on from React hooks and hands it to one ItemAPI, which
 * the component keeps in state. Each render collects fresh inputs and copies them over the object
 * that the facade was built with. The facade thus stays the same while its dependencies move on.
 * Code that reads a property from that object when it runs gets the latest render's value, while a
 * value copied out earlier stays old.
 */
import { useState } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useApiClient } from '#/core/http/HTTPClientContext'
import type { AppLogger } from '#/core/logging/createLogger'
import { useFBApp } from '#/core/session/useFBApp'
import { knownConnection } from '#/marketplaces/connections/knownConnection'
import { useMarketplaceHandlers } from '#/marketplaces/handler/useMarketplaceHandlers'
import { ItemAPI } from './ItemAPI'
import type { ItemDependencies, ItemFlags } from './ItemDependencies'
import { useItemActions } from './store/itemContexts'
import { useUserService } from './useUserService'

/** The facade never changes its identity, since screens load their item again when it does. */
export function useItemAPI(logger: AppLogger = Logger()): ItemAPI {
  const { firestore, functions } = useFBApp()
  const inputs: ItemDependencies = {
    actions: useItemActions(),
    logger,
    handlers: useMarketplaceHandlers(logger, firestore),
    connectionOf: knownConnection,
    functions,
    database: firestore,
    navigation: useAppNavigation(),
    announce: usePopupActions().announce,
    productAnalytics: useProductAnalytics(),
    user: useUserService(),
    apiClient: useApiClient(),
    flags: useItemFlags(),
  }
  // The inputs of the first render become the long-lived object. State is used rather than a memo
  // because React may drop a memoized value, which would change the facade's identity.
  const [{ dependencies, api }] = useState(() => ({ dependencies: inputs, api: ItemAPI(inputs) }))
  // Copies into the existing object instead of replacing it, because the facade holds a reference
  // to that one. On the first render both names mean the same object and nothing changes.
  Object.assign(dependencies, inputs)
  return api
}

function useItemFlags(): ItemFlags {
  const hasImagesByMarketplace = useIsFlagEnabled('MANAGE_IMAGES_BY_MARKETPLACE')
  const hasMultiQuantity = useIsFlagEnabled('MULTI_QUANTITY_ITEMS')
  return {
    // The flags are read above, since hooks may not run inside these async functions. Each
    // function answers with the value of the render that created it.
    isManageImagesByMarketplaceFlagged: async () => hasImagesByMarketplace,
    isMultiQuantityItemsEnabled: async () => hasMultiQuantity,
    isEtsyPoliciesEnabled: useIsFlagEnabled('ETSY_RETURN_POLICIES'),
    isGrailedShippingV2Enabled: useIsFlagEnabled('GRAILED_SHIPPING_V2_MOBILE'),
    itemActionsEnabled: useIsFlagEnabled('MOB_ITEM_ACTIONS'),
    isEbayUpcCategorySpecificFieldEnabled: useIsFlagEnabled('EBAY_UPC_CATEGORY_SPECIFICS_FIELD'),
  }
}
