/*
 * Checks how writes to documents combine, and that a transaction covers documents, seller records
 * and listeners alike.
 */
import { temporaryBackend } from '../../temporaryBackend.testing'
import { DELETE_FIELD } from './Documents'

const { backend } = temporaryBackend()
const documents = backend.documents.us

test('a merge goes down to the leaves, an update replaces what it names', () => {
  documents.set('users/a', { status: { draft: true }, map: { a: 1, b: 2 }, list: [1, 2], absent: undefined })
  documents.merge('users/a', { map: { c: 3.5 }, list: [3] })
  // Replacing status drops draft, which a merge would have kept. Deleting a field that does not
  // exist changes nothing.
  documents.update('users/a', { status: { listed: true }, 'map.a': DELETE_FIELD, 'no.such': DELETE_FIELD })
  // Written as a dotted path, 1.2_Size would be split at its dot, so the path is given in
  // segments.
  documents.update('users/a', [[['map', '1.2_Size'], null]])

  expect(documents.get('users/a')).toStrictEqual({
    status: { listed: true },
    map: { b: 2, c: 3.5, '1.2_Size': null },
    list: [3],
  })
})

test('a transaction that fails leaves nothing and tells nobody; one that succeeds tells at its end', () => {
  const records = backend.records<number>('counts')
  const heard: string[] = []
  const stop = documents.onCommit((changes) => heard.push(...changes.map(({ path }) => path)))

  expect(() =>
    documents.transaction(() => {
      documents.set('users/b', {})
      records.set('b', 1)
      // Fails after two writes that succeeded, one of them to seller records; both must be undone.
      documents.update('users/missing', { n: 1 })
    }),
  ).toThrow('No document to update')
  documents.transaction(() => {
    documents.set('users/c', {})
    // Still inside the transaction, so nobody has heard of the write yet.
    expect(heard).toEqual([])
  })
  stop()

  expect([documents.get('users/b'), records.get('b'), heard]).toEqual([undefined, undefined, ['users/c']])
})
