import { asText } from '#/core/text/asText'
import { mappingOptionsWhenMade } from '#/model/initial/etsyOptions'
import { lookUp } from '#/model/lookUp'

const etsyDateVintageBreakpoint = 2004
const FINISHED_PRODUCT = '0'
const SUPPLY = '1'

/** The present name of a stored period, however often Etsy has renamed it since. */
export function currentWhenMade(whenMade: unknown): unknown {
  const renamed = lookUp(mappingOptionsWhenMade, asText(whenMade))
  return renamed ? currentWhenMade(renamed) : whenMade
}

function isEtsyVintage(whenMade: string): boolean {
  const year = /\d{4}/.exec(whenMade)?.[0]
  return year !== undefined && (Number(year) < etsyDateVintageBreakpoint || whenMade.includes('before'))
}

/** Supplies and vintage goods may be resold on Etsy. For anything else it asks who made it with the seller. */
export function shouldShowPoliciesWarning(whatIsIt: unknown, whenMade: unknown): boolean {
  const kind = asText(whatIsIt)
  return kind !== SUPPLY && !(kind === FINISHED_PRODUCT && isEtsyVintage(asText(whenMade)))
}
