import {
  createUserWithEmailAndPassword,
  deleteUser,
  signInWithEmailAndPassword,
  signOut,
  updateEmail,
} from 'firebase/auth'
import {
  arrayRemove,
  arrayUnion,
  collection,
  deleteDoc,
  deleteField,
  disableNetwork,
  doc,
  enableNetwork,
  endAt,
  FieldPath,
  getDoc,
  getDocs,
  increment,
  limit,
  limitToLast,
  onSnapshot,
  or,
  orderBy,
  type Query,
  type QuerySnapshot,
  query,
  serverTimestamp,
  setDoc,
  startAfter,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore'
import { filter, firstValueFrom, ReplaySubject } from 'rxjs'
import { bareClient, signedInClient } from './support/bareClient'
import { ownBackend } from './support/ownBackend'

const { process: backend, ports, controls } = ownBackend()

const DENIED = { code: 'permission-denied' }

async function sellerOnDevice(countryCode: 'US' | 'UK' = 'US') {
  const seller = await controls.createSeller({ countryCode })
  const client = await signedInClient(seller, ports)
  return { seller, ...client, labels: collection(client.db, `users/${seller.uid}/labels`) }
}

/** A listener, with the ids that it has shown in turn. */
function watch(watched: Query) {
  const latest = new ReplaySubject<QuerySnapshot>(1)
  const idsOf = (snapshot: QuerySnapshot) => snapshot.docs.map(({ id }) => id).join()
  const shown: string[] = []
  latest.subscribe({
    next: (snapshot) => shown.at(-1) === idsOf(snapshot) || shown.push(idsOf(snapshot)),
    error: () => {},
  })
  onSnapshot(watched, { includeMetadataChanges: true }, latest)
  const isSettled = ({ metadata }: QuerySnapshot) => !metadata.fromCache && !metadata.hasPendingWrites
  const until = (ids: string) =>
    firstValueFrom(latest.pipe(filter((snapshot) => isSettled(snapshot) && idsOf(snapshot) === ids)))
  return { shown, until }
}

test('an account lives in one region, from its registration to its deletion', async () => {
  const [us, eu] = [bareClient('us', ports).auth, bareClient('eu', ports).auth]
  const { user } = await createUserWithEmailAndPassword(us, 'ada@tralix.test', 'secret-1')

  for (const [attempt, code] of [
    [() => createUserWithEmailAndPassword(us, 'ADA@tralix.test', 'secret-2'), 'auth/email-already-in-use'],
    [() => createUserWithEmailAndPassword(us, 'bo@tralix.test', 'short'), 'auth/weak-password'],
    [() => createUserWithEmailAndPassword(us, 'bo', 'secret-2'), 'auth/invalid-email'],
    [() => signInWithEmailAndPassword(us, 'ada@tralix.test', 'secret-2'), 'auth/invalid-credential'],
    [() => signInWithEmailAndPassword(eu, 'ada@tralix.test', 'secret-1'), 'auth/invalid-credential'],
  ] as const) {
    await expect(attempt()).rejects.toMatchObject({ code })
  }

  await updateEmail(user, 'lovelace@tralix.test')
  const otherDevice = bareClient('us', ports).auth
  const other = await signInWithEmailAndPassword(otherDevice, 'lovelace@tralix.test', 'secret-1')
  await other.user.getIdToken(true)

  await deleteUser(user)
  await expect(other.user.getIdToken(true)).rejects.toMatchObject({ code: 'auth/user-token-expired' })
})

test('writes change the fields that they name and no others', async () => {
  const { seller, labels } = await sellerOnDevice()
  const label = doc(labels, 'a')
  const made = new Date('2024-05-01T10:00:00.123Z')

  await setDoc(label, {
    name: 'Zoë 👟',
    made,
    n: 1.5,
    status: { draft: true },
    map: { a: 1, b: 2 },
    list: ['x', 'y'],
  })
  await setDoc(label, { map: { c: null }, list: arrayUnion('y', 'z'), n: increment(2) }, { merge: true })
  await updateDoc(label, { status: { listed: true }, 'map.a': deleteField(), list: arrayRemove('x') })
  await updateDoc(label, new FieldPath('map', '18_Size. `W`'), 'M', 'at', serverTimestamp())

  expect(await controls.getDocument(seller, label.path)).toEqual({
    name: 'Zoë 👟',
    made,
    n: 3.5,
    status: { listed: true },
    map: { b: 2, c: null, '18_Size. `W`': 'M' },
    list: ['y', 'z'],
    at: expect.any(Date),
  })
  expect((await getDoc(label)).get('name')).toBe('Zoë 👟')
})

test('a refused batch leaves nothing behind, and the write after it is made once', async () => {
  const { seller, db, labels } = await sellerOnDevice()
  const list = watch(labels)
  await setDoc(doc(labels, 'count'), { n: 0 })

  const refused = writeBatch(db)
    .set(doc(labels, 'half'), {})
    .update(doc(labels, 'missing'), { n: 1 })
    .commit()
  const following = updateDoc(doc(labels, 'count'), { n: increment(1) })
  await expect(refused).rejects.toMatchObject({ code: 'not-found' })
  await following

  await list.until('count')
  expect(list.shown).toContain('count,half')
  expect(await controls.listDocuments(seller, labels.path)).toEqual([{ id: 'count', data: { n: 1 } }])
})

test('queries filter, order and cut', async () => {
  const { seller, labels } = await sellerOnDevice()
  const rows = {
    a: { n: 10, tags: ['x'] },
    b: { n: 2.5 },
    c: { n: 3, tags: ['x', 'y'] },
    d: { n: '1' },
    e: {},
  }
  for (const [id, data] of Object.entries(rows))
    await controls.setDocument(seller, `${labels.path}/${id}`, data)

  // The client filters and sorts once more, so only a limit shows what the server did.
  for (const [asked, ids] of [
    [query(labels, orderBy('n'), limit(2)), 'b,c'],
    [query(labels, where('n', '>', 2.5), orderBy('n', 'desc'), limit(1)), 'a'],
    [query(labels, orderBy('n'), startAfter(2.5), limit(1)), 'c'],
    [query(labels, orderBy('n'), endAt(3), limitToLast(1)), 'c'],
    [query(labels, or(where('tags', 'array-contains', 'y'), where('n', 'in', ['1'])), limit(2)), 'c,d'],
  ] as const) {
    expect((await getDocs(asked)).docs.map(({ id }) => id).join()).toBe(ids)
  }
})

test.each([
  ['streaming', {}],
  ['long polling', { experimentalForceLongPolling: true }],
])('a list with a limit follows another device and the back end, by %s', async (_, settings) => {
  const { seller, labels } = await sellerOnDevice()
  const { db } = await signedInClient(seller, ports, settings)
  const list = watch(query(collection(db, labels.path), orderBy('rank'), limit(2)))

  await setDoc(doc(labels, 'b'), { rank: 2, long: 'é'.repeat(300_000) })
  await setDoc(doc(labels, 'c'), { rank: 3 })
  await list.until('b,c')
  await controls.setDocument(seller, `${labels.path}/a`, { rank: 1 })
  await list.until('a,b')
  await updateDoc(doc(labels, 'a'), { rank: 4 })
  await list.until('b,c')
  await deleteDoc(doc(labels, 'b'))
  await list.until('c,a')
})

test('what was deleted while a device was offline goes in one step', async () => {
  const { seller, db, labels } = await sellerOnDevice()
  for (const id of ['a', 'b']) await controls.setDocument(seller, `${labels.path}/${id}`, {})
  const list = watch(labels)
  await list.until('a,b')

  await disableNetwork(db)
  await controls.deleteDocument(seller, `${labels.path}/a`)
  await controls.setDocument(seller, `${labels.path}/c`, {})
  await enableNetwork(db)

  await list.until('b,c')
  expect(list.shown).toEqual(['a,b', 'b,c'])
})

test('sellers reach their own documents in their own region, and everybody reads the configuration', async () => {
  const [us, uk, stranger] = await Promise.all([sellerOnDevice(), sellerOnDevice('UK'), sellerOnDevice()])
  const profile = `users/${us.seller.uid}`
  await controls.setDocument(uk.seller, 'config/greeting', { text: 'Hello' })

  expect((await getDoc(doc(uk.db, 'users', uk.seller.uid))).get('countryCode')).toBe('UK')
  expect((await getDoc(doc(bareClient('eu', ports).db, 'config/greeting'))).get('text')).toBe('Hello')
  expect((await getDoc(doc(us.db, 'config/greeting'))).exists()).toBe(false)

  await controls.addFault(us.seller, { effect: 'refuseWrites', document: 'users/*/labels/*', times: 1 })
  await updateDoc(doc(us.db, profile), { firstName: 'Ada' })
  for (const attempt of [
    () => setDoc(doc(us.labels, 'a'), {}),
    () => getDoc(doc(stranger.db, profile)),
    () => getDocs(collection(stranger.db, us.labels.path)),
    () => getDocs(collection(stranger.db, 'users')),
    () => deleteDoc(doc(stranger.db, profile)),
    () => setDoc(doc(us.db, `${profile}x`), {}),
    () => setDoc(doc(us.db, 'config/greeting'), {}),
  ]) {
    await expect(attempt()).rejects.toMatchObject(DENIED)
  }
  await setDoc(doc(us.labels, 'a'), {})

  const list = watch(us.labels)
  await list.until('a')
  await signOut(us.auth)
  await expect(list.until('anything more')).rejects.toMatchObject(DENIED)
})

test.each(['SIGKILL', 'SIGTERM'] as const)(
  'after %s no acknowledged write is lost, queued ones follow in order, and listeners come back by themselves',
  async (signal) => {
    const { seller, labels } = await sellerOnDevice()
    const list = watch(labels)
    await setDoc(doc(labels, 'a'), {})
    await list.until('a')

    await backend.stop(signal)
    const queued = [setDoc(doc(labels, 'b'), { n: 1 }), updateDoc(doc(labels, 'b'), { n: 2 })]
    await backend.start()
    await controls.setDocument(seller, `${labels.path}/c`, {})
    await Promise.all(queued)

    expect((await list.until('a,b,c')).docs[1]?.data()).toEqual({ n: 2 })
  },
  90_000,
)
