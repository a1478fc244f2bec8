/*
 * Builds the site's category tree, giving some categories the names this site uses.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

export const mercariTree = new CategoryTree({
  pathOf: renamed({
    'Jackets & Coats': 'Coats & Jackets',
    'Denim Jackets': 'Jean Jackets',
    'Women > Tops': 'Tops & Blouses',
    'Crew Neck Sweaters': 'Crewneck',
    Sneakers: 'Fashion Sneakers',
    Bags: 'Handbags',
    Shirts: 'Tops',
    Cameras: 'Cameras & Photography',
    'Books & Media': 'Books',
  }),
  // The whole path goes into the id, not just the last name, so equal names in different branches
  // are still told apart.
  idOf: (path) => numericId('mercari', ...path),
})
