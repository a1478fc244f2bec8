/*
 * Builds Facebook's category tree and puts it into the shapes that the site's queries answer with.
 * Identifiers carry a prefix inside the tree and none outside it: `categoryOf` and `attributesOf`
 * add it to what they are given, and `taxonomy` cuts it off.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'
import { sizesOf, systemsIn } from '../../catalogue/sizes'

/** The app's catalogue has it before each identifier; the site knows them without. */
const PREFIX = 'other-'

export const facebookTree = new CategoryTree({
  pathOf: renamed({
    Women: "Women's Clothing & Shoes",
    Men: "Men's Clothing & Shoes",
    Kids: 'Baby & Kids',
    Home: 'Home Goods',
    'Books & Media': 'Books, Movies & Music',
    'Toys & Collectibles': 'Toys & Games',
  }),
  idOf: (path) => PREFIX + numericId('facebook', ...path),
})

export const categoryOf = (siteId: unknown) => facebookTree.find(`${PREFIX}${siteId}`)

/** The tree as the composer gets it. A retired category is left out with all below it. */
export function taxonomy(retiredName?: string, parentId?: string): object[] {
  // Without a parent this starts at the top. The recursion passes on the full `id`, since the tree
  // would not know the shortened one.
  return facebookTree
    .childrenOf(parentId)
    .filter(({ displayName }) => displayName !== retiredName)
    .map(({ id, displayName }) => ({
      id: id.slice(PREFIX.length),
      name: displayName,
      navigational_name: `Shop ${displayName}`,
      virtual_category_ordered_children: taxonomy(retiredName, id),
    }))
}

/**
 * A value's identifier comes from the attribute's type and the value, so a size keeps the same one
 * in whichever category it appears.
 */
const attribute = (attribute_name: string, attribute_type: string, values: string[] = []) => ({
  attribute_id: numericId('facebook', attribute_type),
  attribute_name,
  attribute_type,
  value_label_inputs: values.map((value) => ({ value, value_id: numericId(attribute_type, value) })),
})

export function attributesOf(siteId: string) {
  const chart = facebookTree.kindOf(PREFIX + siteId)?.sizes
  const brand = attribute('Brand', 'BRAND')
  // Without a size chart the brand is the sole attribute, and it has no list of values.
  return chart ? [brand, attribute('Size', 'SIZE', sizesOf(chart, systemsIn('US', chart)))] : [brand]
}
