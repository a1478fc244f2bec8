/*
 * Builds Vestiaire's category tree, renaming some shared categories. Each part of an identifier is
 * numbered from the whole path down to its level, not from the name alone.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

export const vestiaireTree = new CategoryTree({
  pathOf: renamed({
    'Midi Dresses': 'Mid-length Dresses',
    Sweaters: 'Knitwear',
    Sneakers: 'Trainers',
    Home: null,
    Electronics: null,
    'Books & Media': null,
    'Toys & Collectibles': null,
  }),
  // "root&middle&leaf"
  idOf: (path) => path.map((_, level) => numericId('vestiaire', ...path.slice(0, level + 1))).join('&'),
})
