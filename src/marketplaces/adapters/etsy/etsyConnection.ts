/*
 * Reads the stored Etsy connection and reshapes the seller's shops, shipping templates and return
 * policies into options for a form. getEtsyUser loads the document and insists on a user
 * identifier before parseEtsyConnection maps the rest. Missing lists and texts get defaults, so
 * only a missing user stops the call.
 */
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { ConnectedAccount } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { connectionPath } from '#/marketplaces/shared/connectionPath'

/**
 * Beyond the two named fields a template may hold anything, and toShippingOption carries the
 * remainder along untouched.
 */
type ShippingTemplate = { shippingTemplateID: string | number; title?: string | null } & Record<
  string,
  unknown
>

type ReturnPolicy = {
  return_policy_id: number
  accepts_returns: boolean
  accepts_exchanges: boolean
  /** In days. */
  return_deadline?: number
}

type EtsyDocument = {
  countryCode?: string
  user?: {
    userID?: string
    email?: string
    loginName?: string
    shops?: { shopId: number; shopName: string }[]
    shippingTemplates?: ShippingTemplate[]
    returnPolicies?: ReturnPolicy[]
  }
}

/** The account's choices, shaped as the options of the Etsy form. */
export type EtsyExtras = {
  shops: { value: number; label: string }[]
  shippingTemplates: { value: string; label: string; extras: Record<string, unknown> }[]
  /**
   * Optional, unlike the other lists: when the stored value is not an array the key is left out,
   * so "none stored" differs from an empty list.
   */
  returnPolicies?: { value: number; label: string; extras: ReturnPolicy }[]
  countryCode: string
}

export async function getEtsyUser(context: MarketplaceHandlerContext): Promise<ConnectedAccount<EtsyExtras>> {
  const stored = await context.getFirebaseDoc<EtsyDocument>(connectionPath(context.userId, 'etsy'))
  // A document without a user identifier counts as not logged in, even if it holds shops or
  // policies.
  if (!stored?.user?.userID) throw new MarketplaceUserNotLoggedInError({ marketplace: 'etsy' })
  // The text alone: the document may hold tokens.
  context.logger.debug('Etsy connection data raw')
  return parseEtsyConnection(stored)
}

function parseEtsyConnection({ user = {}, countryCode }: EtsyDocument): ConnectedAccount<EtsyExtras> {
  // The array checks below are needed because the document's type is only asserted; a stored value
  // of another shape would otherwise break the mapping.
  const { shops, shippingTemplates, returnPolicies } = user
  return {
    user: { id: user.userID ?? '', email: user.email ?? '', username: user.loginName ?? '' },
    extras: {
      shops: Array.isArray(shops) ? shops.map((shop) => ({ value: shop.shopId, label: shop.shopName })) : [],
      shippingTemplates: Array.isArray(shippingTemplates) ? shippingTemplates.map(toShippingOption) : [],
      ...(Array.isArray(returnPolicies) && { returnPolicies: returnPolicies.map(toReturnOption) }),
      countryCode: countryCode ?? 'US',
    },
  }
}

function toShippingOption({ shippingTemplateID, title, ...extras }: ShippingTemplate) {
  // The identifier may be stored as a number or a text, and becomes text so that options compare
  // alike. It is absent from the extras, as is the title.
  return { value: String(shippingTemplateID), label: title ?? '', extras }
}

function toReturnOption({
  return_policy_id,
  accepts_returns,
  accepts_exchanges,
  return_deadline,
}: ReturnPolicy) {
  // Returns without exchanges and a deadline of 30 read "Accept Returns / No Exchanges / 30days".
  // A deadline that is missing or 0 adds no third part.
  const terms = [
    accepts_returns ? 'Accept Returns' : 'No Returns',
    accepts_exchanges ? 'Accept Exchanges' : 'No Exchanges',
    ...(return_deadline ? [`${return_deadline}days`] : []),
  ]
  // The extras repeat the policy's own fields, so a selected option still gives its terms without
  // parsing the label.
  return {
    label: terms.join(' / '),
    value: return_policy_id,
    extras: { return_policy_id, accepts_returns, accepts_exchanges, return_deadline },
  }
}
