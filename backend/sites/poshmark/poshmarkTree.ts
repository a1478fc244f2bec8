/*
 * Builds the site's category tree from the shared one, with some names replaced or set to null and
 * each id made from the site's name and the whole category path.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { hexId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

export const poshmarkTree = new CategoryTree({
  pathOf: renamed({
    'Denim Jackets': 'Jean Jackets',
    'Mini Dresses': 'Mini',
    'Midi Dresses': 'Midi',
    'Maxi Dresses': 'Maxi',
    'T-Shirts': 'Tees',
    'Straight Leg Jeans': 'Straight Leg',
    Decor: 'Accents',
    'Books & Media': null,
    'Toys & Collectibles': null,
  }),
  idOf: (path) => hexId('poshmark', ...path),
})
