import { SITES } from '../sites/sites'
import { brandEndpoints } from './catalogue/brandEndpoints'
import { categoryEndpoints } from './catalogue/categoryEndpoints'
import { sizeEndpoints } from './catalogue/sizeEndpoints'
import { ebayOfferEndpoints } from './ebayOfferEndpoints'
import { grantedMarketplacesEndpoints } from './grantedMarketplacesEndpoints'
import { listingEndpoints } from './listingEndpoints'
import { marketplaceConfigEndpoints } from './marketplaceConfigEndpoints'
import { mediaEndpoints } from './mediaEndpoints'
import { offerEndpoints } from './offerEndpoints'
import { oneTimeTokenEndpoints } from './oneTimeTokens'
import { saleDetectionEndpoints } from './saleDetectionEndpoints'
import { saleEndpoints } from './saleEndpoints'
import { searchEndpoints } from './searchEndpoints'
import { bySearchKey } from './searchKeys'
import { suggestionEndpoints } from './suggestionEndpoints'
import { templateEndpoints } from './templateEndpoints'
import { userEndpoints } from './userEndpoints'
import type { Authenticate, EndpointGroup } from './WebApi'

/** One file for each group. A marketplace's own come first, so that they can answer for it at a shared path. */
export const endpointGroups: EndpointGroup[] = [
  ...Object.values(SITES).flatMap(({ endpoints = [] }) => endpoints),
  oneTimeTokenEndpoints,
  marketplaceConfigEndpoints,
  offerEndpoints,
  ebayOfferEndpoints,
  mediaEndpoints,
  suggestionEndpoints,
  listingEndpoints,
  saleEndpoints,
  saleDetectionEndpoints,
  userEndpoints,
  searchEndpoints,
  categoryEndpoints,
  brandEndpoints,
  sizeEndpoints,
  grantedMarketplacesEndpoints,
  templateEndpoints,
]

/** By the beginning of their paths: endpoints that know the seller by something else than the ID token. */
export const ownAuthentication: Record<string, Authenticate> = { '/api/elasticsearch/': bySearchKey }
