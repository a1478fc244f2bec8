import { globSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { WEB_EXPORT } from './support/chromium'
import { expect, test } from './support/test'

/** What the log-in screen must not wait for, each known by a text that only it holds. */
const LATER_PARTS = {
  'the documents client': 'firestore.googleapis.com',
  'the functions client': 'cloudfunctions.net',
  'the signed-in screens': 'Create New Item',
  'the item actions': 'Mark as Sold',
  'the animation library': '__reanimated',
}

// Leaves room for small additions, but not for the whole index of a package such as es-toolkit.
const MOST_BYTES = 1_750_000

const read = (file: string) => readFileSync(path.join(WEB_EXPORT, file), 'utf8')
const partsIn = (scripts: string) =>
  Object.entries(LATER_PARTS).flatMap(([part, text]) => (scripts.includes(text) ? [part] : []))

test('the first download holds nothing that only a signed-in seller needs', () => {
  const page = read('index.html')
  const files = globSync('**/*.js', { cwd: WEB_EXPORT })
  const isFirst = (file: string) => page.includes(path.basename(file))
  const first = files.filter(isFirst).map(read).join('')
  const later = files
    .filter((file) => !isFirst(file))
    .map(read)
    .join('')

  expect(first.includes('Forgot your password?')).toBe(true)
  expect(partsIn(first)).toEqual([])
  expect(partsIn(later)).toEqual(Object.keys(LATER_PARTS))
  expect(Buffer.byteLength(first)).toBeLessThan(MOST_BYTES)
})
