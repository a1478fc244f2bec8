import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'

/** Two levels: children's things, and some for their mothers. A leaf's identifier is "category&subcategory". */
export const kidizenTree = new CategoryTree({
  pathOf({ names: [department, group, leaf] }) {
    if (department === 'Kids' || group === 'Toys') return [group, leaf]
    return department === 'Women' ? ['Mama', group] : undefined
  },
  idOf: (path) => path.map((_, level) => numericId('kidizen', ...path.slice(0, level + 1))).join('&'),
})
