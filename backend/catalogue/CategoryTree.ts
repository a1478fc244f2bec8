import { once, uniqBy } from 'es-toolkit'
import type { Category } from '#/model/taxonomy/category'
import { rankByWords } from './rankByWords'
import { KINDS, type Kind } from './tables/goods'

/** How a marketplace files the goods. */
export interface TreeShape {
  /** Its names from the top down, to any depth; nothing for what it does not sell. Equal paths are one leaf. */
  pathOf(kind: Kind): string[] | undefined
  /** Of the category at the end of these names. */
  idOf(path: string[]): string
  /** What it keeps with a leaf, and wants back with a listing. */
  extrasOf?(path: string[], kind: Kind): Category['extras']
  /** Another wording of its names, which leaves the identifiers as they are. */
  reword?(name: string): string
}

export class CategoryTree {
  private readonly nodes = once(() =>
    uniqBy(
      KINDS.flatMap((kind) => this.branchOf(kind).map((category) => ({ category, kind }))),
      ({ category }) => category.id,
    ),
  )

  constructor(private readonly shape: TreeShape) {}

  find(id: string): Category | undefined {
    return this.nodeOf(id)?.category
  }

  /** What a leaf holds. */
  kindOf(id: string): Kind | undefined {
    const node = this.nodeOf(id)
    return node?.category.isLeaf ? node.kind : undefined
  }

  leafFor(kind: Kind | undefined): Category | undefined {
    return kind && this.branchOf(kind).at(-1)
  }

  leaves(): Category[] {
    return this.all().filter(({ isLeaf }) => isLeaf)
  }

  /** The top categories, when no parent is named. */
  childrenOf(parentId?: string): Category[] {
    return this.all().filter(({ path }) => path.at(-2) === parentId)
  }

  /** At any depth below the parent. */
  search(text: string, parentId?: string): Category[] {
    const below = this.all().filter(({ path }) => !parentId || path.slice(0, -1).includes(parentId))
    return rankByWords(below, text, ({ displayName, displayPath }) => ({
      name: displayName,
      context: displayPath.join(' '),
    }))
  }

  /** For a listing's page. A site takes any category, and shows one that it does not know as it was sent. */
  nameOf(id: string): string {
    return this.find(id)?.displayPath.join(' > ') ?? id
  }

  private all() {
    return this.nodes().map(({ category }) => category)
  }

  private nodeOf(id: string) {
    return this.nodes().find(({ category }) => category.id === id)
  }

  /** The categories from the top down to a kind's own. */
  private branchOf(kind: Kind): Category[] {
    const { pathOf, idOf, extrasOf, reword } = this.shape
    const path = pathOf(kind) ?? []
    const ids = path.map((_, level) => idOf(path.slice(0, level + 1)))
    const shown = path.map((name) => reword?.(name) ?? name)

    return ids.map((id, level) => {
      const isLeaf = level === ids.length - 1
      const extras = isLeaf && extrasOf?.(path, kind)
      return {
        id,
        path: ids.slice(0, level + 1),
        displayName: shown[level] ?? '',
        displayPath: shown.slice(0, level + 1),
        isLeaf,
        hasChildren: !isLeaf,
        ...(extras && { extras }),
      }
    })
  }
}
