import { ITEM_SUB_CATEGORY_DELIMITER } from '#/model/selectors/fields'

// Whole words only: "Equipment" and "Romance" are nobody's.
const DEPARTMENTS = [
  { words: /\b(women|womens|woman)\b/i, suffix: ' (Women)', longest: 32 },
  { words: /\b(men|mens|man)\b/i, suffix: ' (Men)', longest: 34 },
]

/** The last level of a category's path, and whom it is for: "Blouses (Women)". Any other text stays as it is. */
export function subCategoryLabelNormalizer(path: string): string {
  const levels = path.split(ITEM_SUB_CATEGORY_DELIMITER)
  if (levels.length === 1) return path

  const level = levels.at(-1) ?? ''
  const { suffix = '', longest = 39 } = DEPARTMENTS.find(({ words }) => words.test(path)) ?? {}
  return (level.length > longest ? `${level.slice(0, longest)}...` : level) + suffix
}
