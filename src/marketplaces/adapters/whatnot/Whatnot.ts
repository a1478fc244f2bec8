import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { noOffers } from '#/marketplaces/handler/absentOperations'
import { defineApiHandler } from '#/marketplaces/handler/defineApiHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { connectionPath } from '#/marketplaces/shared/connectionPath'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'

type WhatnotExtras = { countryCode?: string; currencyCode?: string }

type WhatnotDocument = WhatnotExtras & { user?: MarketplaceAccount }

export const Whatnot = defineApiHandler<WhatnotExtras>({
  marketplaceID: 'whatnot',
  urls: { oauth: '', register: '' },
  operations: (context) => ({ getUser: () => getUser(context), ...noOffers }),
})

async function getUser(context: MarketplaceHandlerContext) {
  const stored = await context.getFirebaseDoc<WhatnotDocument>(connectionPath(context.userId, 'whatnot'))
  if (!stored?.user?.id) throw new MarketplaceUserNotLoggedInError({ marketplace: 'whatnot' })
  const { user, countryCode, currencyCode } = stored
  return { user, extras: { countryCode, currencyCode } }
}
