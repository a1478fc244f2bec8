import { memoize, uniqBy } from 'es-toolkit'
import type { Category } from '#/model/taxonomy/category'
import { hexId, numericId } from './inventedId'
import { type Country, inWordsOf, type Market } from './Market'
import { rankByWords } from './rankByWords'
import { type CatalogueId, GOODS, type Name } from './tables/goods'
import type { SizeChart } from './tables/sizeCharts'
import type { Trait } from './tables/traits'

/** One kind of goods: a leaf of the app's own tree, and what every marketplace wants to know of it. */
export interface Kind {
  names: [department: Name, group: Name, leaf: Name]
  traits: Trait[]
  sizes?: SizeChart
}

const KINDS: Kind[] = GOODS.flatMap(([department, groups]) =>
  groups.flatMap(([group, traits, sizes, leaves]) =>
    leaves.map((leaf): Kind => ({ names: [department, group, leaf], traits, sizes })),
  ),
)

const GENERAL: Market = { catalogue: 'tralix', country: 'US' }

function nameIn(catalogue: CatalogueId, name: Name): string | null {
  if (typeof name === 'string') return name
  const [ours, { [catalogue]: theirs = ours }] = name
  return theirs
}

function idOf(catalogue: CatalogueId, name: Name, path: string[]): string {
  if (catalogue === 'poshmark') return hexId(catalogue, ...path)
  const known = catalogue === 'ebay' && typeof name !== 'string' && name[1].ebayId
  return known || numericId(catalogue, ...path)
}

/** The categories from the top down to a kind's own; none where the marketplace does not sell it. */
function branchOf(market: Market, { names }: Kind): Category[] {
  const path = names.map((name) => nameIn(market.catalogue, name))
  if (!path.every((name) => name !== null)) return []
  const ids = names.map((name, level) => idOf(market.catalogue, name, path.slice(0, level + 1)))
  const shown = path.map((name) => inWordsOf(market, name))

  return ids.map((id, level) => ({
    id,
    path: ids.slice(0, level + 1),
    displayName: shown[level] ?? '',
    displayPath: shown.slice(0, level + 1),
    isLeaf: level === ids.length - 1,
    hasChildren: level < ids.length - 1,
  }))
}

const treeOf = memoize(
  (market: Market) => {
    const nodes = KINDS.flatMap((kind) => branchOf(market, kind).map((category) => ({ category, kind })))
    return uniqBy(nodes, ({ category }) => category.id)
  },
  { getCacheKey: ({ catalogue, country }) => `${catalogue}/${country}` },
)

const nodeOf = (market: Market, id: string) => treeOf(market).find(({ category }) => category.id === id)

export const findCategory = (market: Market, id: string) => nodeOf(market, id)?.category

/** What a leaf holds. */
export function kindOf(market: Market, id: string): Kind | undefined {
  const node = nodeOf(market, id)
  return node?.category.isLeaf ? node.kind : undefined
}

export const leavesOf = (market: Market) =>
  treeOf(market).flatMap(({ category }) => (category.isLeaf ? category : []))

/** Without a text, the parent's children; with one, whatever it finds at any depth below the parent. */
export function searchCategories(market: Market, parentId: string | undefined, text: string): Category[] {
  const all = treeOf(market).map(({ category }) => category)
  if (!text.trim()) return all.filter(({ path }) => path.at(-2) === parentId)

  const below = all.filter(({ path }) => !parentId || path.slice(0, -1).includes(parentId))
  return rankByWords(below, text, ({ displayName, displayPath }) => ({
    name: displayName,
    context: displayPath.join(' '),
  }))
}

/** The counterpart of a leaf in another catalogue. */
export function mapCategory(from: Market, id: string, to: Market): Category | undefined {
  const kind = kindOf(from, id)
  return kind && branchOf(to, kind).at(-1)
}

/** A catalogue's leaf for a path of the app's own names, such as "Men > Shoes > Boots". */
export function categoryAt(generalPath: string, catalogue: CatalogueId = 'tralix', country: Country = 'US') {
  const general = leavesOf(GENERAL).find(({ displayPath }) => displayPath.join(' > ') === generalPath)
  const category = general && mapCategory(GENERAL, general.id, { catalogue, country })
  if (!category) throw new Error(`The catalogue of ${catalogue} has nothing for ${generalPath}.`)
  return category
}
