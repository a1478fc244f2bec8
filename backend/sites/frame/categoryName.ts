import { findCategory } from '../../catalogue/categories'
import type { CatalogueId } from '../../catalogue/tables/goods'

/** For a listing's page. A site takes any category, and shows one that it does not know as it was sent. */
export function categoryName(catalogue: CatalogueId, id: string): string {
  return findCategory({ catalogue, country: 'US' }, id)?.displayPath.join(' > ') ?? id
}
