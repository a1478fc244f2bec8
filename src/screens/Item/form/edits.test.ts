/*
 * Tests the two halves of keeping edits apart from stored values: `editsOf` finds what differs
 * from a base, and `rebase` carries those differences over to a newer base. The cases fix which
 * values are compared field by field and which are taken whole.
 */
import { editsOf, rebase } from './edits'

const coats = { id: '57', displayName: 'Coats', isLeaf: true }

describe('the edits of a form', () => {
  // A nested group without edits drops out, so the first case gives an empty object, not an empty
  // `a`. Keys are compared as they stand, never as paths, so one with dots is not split.
  it.each([
    [
      'nothing where nothing differs',
      { a: { title: 'Coat', tags: ['wool'] } },
      { a: { title: 'Coat', tags: ['wool'] } },
      {},
    ],
    [
      'only the changed field',
      { a: { title: 'Coat', sku: '1' } },
      { a: { title: 'Cape', sku: '1' } },
      { a: { title: 'Cape' } },
    ],
    ['a list whole', { tags: ['wool', 'red'] }, { tags: ['wool', 'blue'] }, { tags: ['wool', 'blue'] }],
    [
      'a category whole',
      { categoryV2: coats },
      { categoryV2: { ...coats, id: '58' } },
      { categoryV2: { ...coats, id: '58' } },
    ],
    [
      'a chosen option whole',
      { a: { label: 'M', value: 1 } },
      { a: { label: 'M', value: 2 } },
      { a: { label: 'M', value: 2 } },
    ],
    ['a removed value as empty', { a: { sku: '1' } }, { a: {} }, { a: { sku: '' } }],
    [
      'a key that holds dots as one key',
      { a: {} },
      { a: { '57_No. of [Parts]': '2' } },
      { a: { '57_No. of [Parts]': '2' } },
    ],
  ])('hold %s', (_, base, values, edits) => {
    expect(editsOf(base, values)).toEqual(edits)
  })
})

describe('a new stored version', () => {
  // Turns each letter into a photo with that id, so 'abc' is a list of three.
  const photos = (ids: string) => ({ images: [...ids].map((id) => ({ id })) })
  const base = {
    ...photos('abc'),
    title: 'Coat',
    sku: '1',
    notes: 'Shelf A',
    weight: { pounds: '1', ounces: '0' },
  }

  // Each row has the edit made here, the change stored elsewhere, and the result. For the photos,
  // 'mca' has added m, moved c and deleted b; the other side added t. The result 'mcat' keeps the
  // order here, puts t last and does not bring b back. The weights would mix to 2 pounds 8 ounces
  // if merged field by field.
  it.each([
    ['reaches the fields that were left alone', { title: 'Cape' }, { sku: '2' }, { title: 'Cape', sku: '2' }],
    ['gives way to an edit of the same field', { title: 'Cape' }, { title: 'Cloak' }, { title: 'Cape' }],
    ['gives way to a field that was cleared', { notes: '' }, { notes: 'Shelf B' }, { notes: '' }],
    [
      'adds and removes fields',
      { title: 'Cape' },
      { notes: undefined, cost: '4' },
      { title: 'Cape', notes: undefined, cost: '4' },
    ],
    [
      'adds its photos to those sorted, deleted and added here',
      photos('mca'),
      photos('tabc'),
      photos('mcat'),
    ],
    [
      'does not mix two weights',
      { weight: { pounds: '2', ounces: '0' } },
      { weight: { pounds: '1', ounces: '8' } },
      { weight: { pounds: '2', ounces: '0' } },
    ],
  ])('%s', (_, mine, theirs, merged) => {
    // Wrapped in `generalDetails`, so `rebase` has to descend into a group before it meets these
    // fields.
    const form = (changes?: object) => ({ generalDetails: { ...base, ...changes } })
    expect(rebase(form(), form(mine), form(theirs))).toEqual(form(merged))
  })
})
