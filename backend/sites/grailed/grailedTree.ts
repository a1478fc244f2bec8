/*
 * Turns the app's categories into Grailed's. A group is looked up in PLACES by department and
 * name, its leaf is kept as the third level, and a group without an entry gets no path. The
 * identifiers are then made from that path, so renaming a place also changes the identifiers below
 * it.
 */
import { snakeCase } from 'es-toolkit'
import { lookUp } from '#/model/lookUp'
import { CategoryTree } from '../../catalogue/CategoryTree'

/** Where Grailed files the app's groups. It sells nothing but fashion for adults. */
const PLACES = {
  'Women > Jackets & Coats': ['Womenswear', 'Outerwear'],
  'Women > Dresses': ['Womenswear', 'Dresses'],
  'Women > Tops': ['Womenswear', 'Tops'],
  'Women > Sweaters': ['Womenswear', 'Tops'],
  'Women > Jeans & Pants': ['Womenswear', 'Bottoms'],
  'Women > Skirts': ['Womenswear', 'Bottoms'],
  'Women > Shoes': ['Womenswear', 'Footwear'],
  'Women > Bags': ['Womenswear', 'Bags & Luggage'],
  'Women > Accessories': ['Womenswear', 'Accessories'],
  'Jewelry & Watches > Jewelry': ['Womenswear', 'Jewelry'],
  'Men > Jackets & Coats': ['Menswear', 'Outerwear'],
  'Men > Shirts': ['Menswear', 'Tops'],
  'Men > Sweaters': ['Menswear', 'Tops'],
  'Men > Jeans & Pants': ['Menswear', 'Bottoms'],
  'Men > Shoes': ['Menswear', 'Footwear'],
  'Men > Accessories': ['Menswear', 'Accessories'],
  'Jewelry & Watches > Watches': ['Menswear', 'Accessories'],
}

export const grailedTree = new CategoryTree({
  pathOf({ names: [department, group, leaf] }) {
    const place = lookUp(PLACES, `${department} > ${group}`)
    // Women > Sweaters > Cardigans becomes Womenswear > Tops > Cardigans.
    return place && [...place, leaf]
  },
  // "womenswear", "womens_tops", "womens_tops.blouses": the second decides on the measurements.
  idOf(path) {
    // Both departments have groups such as Tops, so the prefix keeps them apart: a leaf Polos
    // under Menswear > Tops is "tops.polos", and under Womenswear "womens_tops.polos". A
    // department alone is its own identifier.
    const [department = '', ...below] = path.map(snakeCase)
    if (below.length === 0) return department
    return (department === 'womenswear' ? 'womens_' : '') + below.join('.')
  },
})
