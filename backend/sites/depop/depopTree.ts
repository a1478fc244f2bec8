/*
 * Builds Depop's category tree and the extra values of each category. Ids are words made from the
 * path, so Women and Footwear give women--footwear, while legacyCategoryId is a number drawn from
 * the same path.
 */
import { kebabCase } from 'es-toolkit'
import { lookUp } from '#/model/lookUp'
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

const GENDERS = { Women: 'female', Men: 'male' }

export const depopTree = new CategoryTree({
  pathOf: renamed({
    'Jackets & Coats': 'Coats and jackets',
    'Jeans & Pants': 'Bottoms',
    Shoes: 'Footwear',
    Electronics: 'Tech',
  }),
  // Words: a numbered category is one of those that Depop has retired.
  idOf: (path) => path.map(kebabCase).join('--'),
  // Missing parts of a short path count as empty text. The variant set depends on department and
  // group alone, so categories with sizes in the same group share one set.
  extrasOf: (path, { sizes }) => {
    const [department = '', group = '', productType = ''] = path
    return {
      legacyCategoryId: Number(numericId('depop', ...path)),
      group: kebabCase(group),
      productType: kebabCase(productType),
      isKids: department === 'Kids',
      gender: lookUp(GENDERS, department),
      variantSetId: sizes ? numericId('depop', department, group) : null,
    }
  },
})
