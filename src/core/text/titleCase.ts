/**
 * Lowercases the rest of each word, so "eBay" becomes "Ebay"; only white space ends a word.
 */
export function titleCase(text?: string | null): string {
  return (text ?? '').replace(/\w\S*/g, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
}
