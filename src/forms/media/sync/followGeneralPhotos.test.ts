/*
 * Checks how a marketplace's photos follow the general ones, with each list written as a string of
 * letters.
 */
import { followGeneralPhotos } from './followGeneralPhotos'

/** A letter for each photo; a capital is that photo after an edit. */
const photos = (letters: string) =>
  [...letters].map((id) => ({
    id,
    ...(id !== id.toLowerCase() && { originalImageMetadata: { id: id.toLowerCase() } }),
  }))

// The strings are the marketplace's list, the general photos before and after, and the result.
// With `ba`, `ab` and `cab`, the new `c` goes last although it is first among the general photos.
test.each([
  ['an equal list follows a new order', 'ab', 'ab', 'ba', 'ba'],
  ['an own list keeps its order', 'ca', 'abc', 'acb', 'ca'],
  ['a new photo joins at the end', 'ba', 'ab', 'cab', 'bac'],
  ['but not a second time', 'ca', 'ab', 'abc', 'ca'],
  ['a deleted photo leaves', 'xba', 'ab', 'a', 'xa'],
  ['an edited photo keeps its place', 'ba', 'ab', 'aB', 'Ba'],
  ['and so does one whose edits are undone', 'Ba', 'aB', 'ab', 'ba'],
  ['one that was left out stays out when it is edited', 'a', 'ab', 'aB', 'a'],
])('%s', (_, own, previous, next, expected) => {
  expect(followGeneralPhotos(photos(own), photos(previous), photos(next))).toEqual(photos(expected))
})
