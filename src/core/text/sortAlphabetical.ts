/** Sorts in place by a property's text, ignoring case and accents. */
export function sortAlphabetical<Entry>(entries: Entry[], property: keyof Entry): Entry[] {
  const { compare } = new Intl.Collator('en', { sensitivity: 'base' })
  return entries.sort((a, b) => compare(String(a[property]), String(b[property])))
}
