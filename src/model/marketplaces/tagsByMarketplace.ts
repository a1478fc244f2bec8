import { normalizeTags } from '#/core/forms/tags'
import { lookUp } from '../lookUp'
import { marketplaceImporterConstants } from './marketplaceImporterConstants'

/** The tags, tidied, and no more of them than the marketplace takes. */
export function tagsByMarketplace(marketplace: string, tags: unknown): string[] {
  return normalizeTags(tags).slice(0, lookUp(marketplaceImporterConstants, marketplace)?.tagsLimit)
}
