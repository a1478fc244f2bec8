/*
 * Finds brands by keyword and titles by identifier, over the shared catalogue and a few brands of
 * Vinted's own. Both use brandByNumber, so an identifier from the search leads back to its title.
 */
import { brandByNumber, findBrand, searchBrands } from '../../catalogue/brands'
import { rankByWords } from '../../catalogue/rankByWords'

/** The site knows these beside those of the web API's catalogue. */
const NEWCOMERS = ['Pennine & Peak', 'Tweedside', 'Wold Weavers'].map((label) => ({
  label,
  value: brandByNumber(label),
}))

export function brandsByKeyword(keyword: string) {
  const newcomers = rankByWords(NEWCOMERS, keyword, ({ label }) => ({ name: label }))
  // The site's own matches stand before the catalogue's, whatever their rank.
  return [...newcomers, ...searchBrands(brandByNumber, keyword)].map(({ label, value }) => ({
    id: Number(value),
    title: label,
  }))
}

export const brandTitle = (id: number) =>
  (NEWCOMERS.find(({ value }) => value === String(id)) ?? findBrand(brandByNumber, String(id)))?.label
