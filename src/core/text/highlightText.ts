const MARKED = /(<em>.*?<\/em>)/s

/** Wraps every occurrence of every search word in `<em>`. Marks never nest: an earlier word's mark stands. */
export function highlightText({ search, text = '' }: { search?: string | null; text?: string }): string {
  if (!text || !search) return text
  const words = search
    .replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
    .split(' ')
    .filter(Boolean)
  return words.reduce(markWord, text)
}

function markWord(text: string, word: string): string {
  const occurrences = new RegExp(word, 'gi')
  return text
    .split(MARKED)
    .map((stretch) => (MARKED.test(stretch) ? stretch : stretch.replace(occurrences, '<em>$&</em>')))
    .join('')
}
