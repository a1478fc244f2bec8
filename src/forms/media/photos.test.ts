/*
 * Plays the general photos and eBay's against each other in a fake editor and checks what the form
 * holds for each. Requests stay open until a test calls `succeed` or `fail` on them, so the tests
 * decide in which order work ends. The last test draws random steps and compares the fields with a
 * simple model of its own after each one.
 */
import { range } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { ItemImage } from '#/model/item/ItemImage'
import { fakeEditor, picked, settle } from './fakeEditor.testing'
import { watchRemovals } from './operations/runQueues'
import { GENERAL_PHOTOS, photosPathOf } from './photoPaths'
import { isBusy, itemImages } from './store/mediaSelectors'
import { waitForUploads } from './sync/waitForUploads'

// After sending, `withUploadForm` removes the scaled copy through this module, so `remove` has to
// exist even though it does nothing here.
jest.mock('#/marketplaces/files/cachedFiles', () => ({
  cachedFiles: { write: async () => 'file:///cached', remove() {} },
}))

const fieldName = GENERAL_PHOTOS
const stored = (...names: string[]): ItemImage[] => names.map((id) => ({ version: 3, id }))
/**
 * Without `onEbay` both lists are equal, and an equal list takes over each later change of the
 * general photos, their order included.
 */
const itemWith = (images: ItemImage[], onEbay = images) => ({
  generalDetails: { images },
  listings: { ebay: { overrides: { images: onEbay } } },
})

function open(images: ItemImage[] = [], onEbay = images) {
  const editor = fakeEditor(itemWith(images, onEbay))
  return { ...editor, general: editor.openField(fieldName), ebay: editor.openField(photosPathOf('ebay')) }
}

/** The name under which a photo was picked or first stored. */
const nameOf = (image: ItemImage) => (image.originalImageMetadata ?? image).id?.replace(/^\d+\/|\.jpeg$/g, '')

test('picked photos upload three at a time, and a failure holds up no other', async () => {
  const { general, requests } = open()
  await general.pick([
    picked('a.HEIC', 3000, 1000),
    ...['b', 'c', 'd', 'e'].map((name) => picked(`${name}.png`)),
  ])
  expect(requests.map(({ file }) => [file?.name, file?.maxDimension])).toEqual([
    ['a.jpeg', 2000],
    ['b.jpeg', 800],
    ['c.jpeg', 800],
  ])

  // The failure of `b` frees a place for `d`, which brings the open requests back to three.
  await requests[1]?.fail()
  expect(requests).toHaveLength(3)
  // The latest request is answered first, yet the form keeps the order of picking, since a
  // finished upload replaces its photo in place. `b` has no record and is left out.
  while (requests.length > 0) await requests.at(-1)?.succeed()
  expect(general.value().map(nameOf)).toEqual(['a', 'c', 'd', 'e'])

  // The failed `b` never left its place in the field, so a second try brings it back between `a`
  // and `c`.
  for (const photo of general.media().filter(({ error }) => error)) general.uploadFile(photo)
  await settle()
  await requests[0]?.succeed()
  expect(general.value().map(nameOf)).toEqual(['a', 'b', 'c', 'd', 'e'])
})

test('a file that is no picture is told, a cancel is not, and a field stops at 25', async () => {
  const { general } = open(stored(...range(20).map(String)))
  await general.pick(undefined)
  const files = [picked('empty', 0, 0), ...range(10).map((index) => picked(`new${index}`))]
  // The call rejects because of the one file without a size, but the others are taken all the
  // same: 20 stored photos and 5 of the 10 new ones make 25.
  await expect(general.pick(files)).rejects.toThrow(errorMessagesDict.mobile.assets.skipped)
  expect(general.media()).toHaveLength(25)
})

test('backgrounds are removed three at a time, and counted once when all is done', async () => {
  const { general, store, requests } = open(stored('a', 'b', 'c', 'd'))
  const counted = jest.fn()
  watchRemovals(store, counted)
  for (const payload of general.media()) store.actions.toBGRQueue({ fieldName, payload })
  await settle()
  expect(requests).toHaveLength(3)

  // `a` fails and lets `d` start. Then `b`, `c` and `d` succeed, hence a single count of 3.
  await requests[0]?.fail()
  while (requests.length > 0) await requests[0]?.succeed()
  expect(counted.mock.calls).toEqual([[3]])
  // The failed photo is not at rest, and stays in the form all the same.
  expect(itemImages(store.getState(), fieldName)).toEqual(general.value().slice(1))
  // `a` is in the form just as it was stored, while `b` has a new record that refers to its first
  // one.
  expect(general.value().slice(0, 2)).toEqual([
    ...stored('a'),
    {
      version: 3,
      id: expect.stringMatching(/^1\/\d+-\w{8}\.png$/),
      originalMaxDimension: 1600,
      originalImageMetadata: stored('b')[0],
    },
  ])
})

test('a marketplace’s own upload survives a change of the general photos', async () => {
  const { general, ebay, requests } = open(stored('a'))
  await ebay.pick([picked('own')])
  await general.pick([picked('b')])
  // `b` is finished while `own` has no record yet. The form then gives eBay the list `a, b`, and
  // `toMediaItems` must keep `own` behind it although no form value mentions it.
  await requests[1]?.succeed()
  await requests[0]?.succeed()
  expect([general, ebay].map((field) => field.value().map(nameOf))).toEqual([
    ['a', 'b'],
    ['a', 'b', 'own'],
  ])
})

test('a newer stored version is taken as it is, and leaves the form clean', () => {
  const { form, general, ebay } = open(stored('a', 'b'))
  // The general photos lose `b` here, but a reset names no written path, so that loss is not
  // carried into eBay's list.
  form.reset(itemWith(stored('a', 'c'), stored('b')))
  expect([general, ebay].map((field) => field.media().map(({ uid }) => uid))).toEqual([['a', 'c'], ['b']])
  expect(form.getValues()).toEqual(itemWith(stored('a', 'c'), stored('b')))
})

test('old records without an id are deleted one by one', () => {
  const { general, ebay } = open([{ url: 'a' }, { url: 'b' }, { url: 'c' }], [{ url: 'b' }, { url: 'a' }])
  // A photo without an `id` gets a random `uid`, so this takes away `a` alone. eBay's list has an
  // order of its own and must lose the same photo and no other.
  for (const photo of general.media().slice(0, 1)) general.removeMedia(photo)
  expect([general.value(), ebay.value()]).toEqual([[{ url: 'b' }, { url: 'c' }], [{ url: 'b' }]])
})

test.each([
  ['succeeds', 'saved with 1'],
  ['fails', 'refused'],
  ['outlasts the item', 'refused'],
])('a save waits for an upload that %s', async (ending, expected) => {
  const { general, store, requests } = open()
  await general.pick([picked('a')])
  // The wait has to begin before the request is answered: it notes the uploads that it finds, and
  // with none on their way it would resolve at once. Counting the photos on success shows that the
  // form has the new one by then.
  const outcome = waitForUploads(store).then(
    () => `saved with ${general.value().length}`,
    () => 'refused',
  )
  // An emptied store has no upload on its way either, so the wait ends; it is the lack of any
  // field that makes it reject.
  if (ending === 'outlasts the item') store.actions.resetAll()
  await (ending === 'fails' ? requests[0]?.fail() : requests[0]?.succeed())
  expect(await outcome).toBe(expected)
})

/**
 * The same seed gives the same steps again, so a failing run can be repeated. Each call moves
 * `state` on: seed 1 leads to 48271, and `random(10)` returns 1. A seed of 0 would stay 0 for
 * good. The products stay below 2^53 and are therefore exact.
 */
function seededRandom(seed: number) {
  let state = seed
  return (below: number) => {
    state = (state * 48271) % 0x7fffffff
    return state % below
  }
}

test.each([1, 7, 42, 2024, 31337, 90210])(
  'no photo is lost, however the work interleaves (seed %i)',
  async (seed) => {
    const random = seededRandom(seed)
    // Takes a random entry out of `values` and returns it in an array, which is empty if there was
    // none. The argument itself is changed, so lists that must stay whole are passed as copies.
    const oneOf = <Value>(values: Value[]) => values.splice(random(values.length || 1), 1)
    const { form, store, requests, general, ebay } = open(stored('a', 'b', 'c'), stored('c', 'a'))
    const inStatus = (...statuses: string[]) =>
      oneOf(general.media().filter(({ status }) => statuses.includes(status)))

    // What the seller expects, kept apart from the store: the order, and the photos that were ever stored.
    let order = ['a', 'b', 'c']
    const everStored = new Set(order)
    // From here on `names` leads from a `uid` to the name in `order`. A stored photo has its `id`
    // as `uid`, so these three map to themselves.
    const names = new Map(order.map((name) => [name, name]))
    let pickedCount = 0

    async function answer(request = oneOf([...requests])[0]) {
      // An edited file lacks `asPicked`, and its photo counts as stored already, so only the
      // upload of a picked file adds a name.
      if (request?.file?.asPicked) everStored.add(request.file.name)
      await request?.succeed()
    }

    const steps: (() => unknown)[] = [
      answer,
      answer,
      answer,
      () => oneOf([...requests])[0]?.fail(),
      async function pick() {
        // With 10 photos at most before and 12 after, the field never reaches its limit, so both
        // new photos are taken and are the last two in the list.
        if (order.length > 10) return
        const added = [`new${++pickedCount}`, `new${++pickedCount}`]
        await general.pick(added.map((name) => picked(name)))
        for (const { uid, file } of general.media().slice(-2)) names.set(uid, file?.name ?? '')
        order.push(...added)
      },
      function remove() {
        for (const photo of oneOf([...general.media()])) {
          general.removeMedia(photo)
          order = order.filter((name) => name !== names.get(photo.uid))
        }
      },
      function drag() {
        const uids = general.media().map(({ uid }) => uid)
        // `oneOf` removes the entry before `unshift` puts it in front: `a, b, c` becomes `c, a, b`
        // when `c` is drawn.
        uids.unshift(...oneOf(uids))
        general.sort(uids)
        order = uids.map((uid) => names.get(uid) ?? '')
      },
      () =>
        inStatus('uploaded', 'selected').map((payload) =>
          store.actions.toggleSelectedMedia({ fieldName, payload }),
        ),
      () =>
        inStatus('uploaded', 'selected').map((payload) => store.actions.toBGRQueue({ fieldName, payload })),
      function edit() {
        const file = { uri: 'file:///edited', type: 'image/jpeg', name: 'edited', maxDimension: 800 }
        // The photo keeps its `data`, so the form must go on showing the old record until the new
        // upload is done.
        for (const photo of inStatus('uploaded')) general.uploadFile({ ...photo, file })
      },
      () => inStatus('uploaded', 'bgr_error').map(general.restoreOriginal),
      () => void inStatus('error').map(general.uploadFile),
      () => void inStatus('bgr_error').map(general.removeBackground),
      function save() {
        // The copy has equal records that are different objects, so photos in work are found again
        // only if they are matched by content.
        form.reset(JSON.parse(JSON.stringify(form.getValues())))
      },
    ]

    function expectNothingLost() {
      // The field must show all photos in the expected order, the form only those with a stored
      // record. Edits change the `id`, which is why `nameOf` goes by the original.
      expect(general.media().map(({ uid }) => names.get(uid))).toEqual(order)
      expect(general.value().map(nameOf)).toEqual(order.filter((name) => everStored.has(name)))
      // eBay's own list never held "b", and has every other photo once, as it is now.
      expect(new Set(ebay.value())).toEqual(new Set(general.value().filter((image) => nameOf(image) !== 'b')))
    }

    for (const _ of range(300)) {
      await steps[random(steps.length)]?.()
      await settle()
      expectNothingLost()
    }
    // Each answer may let waiting work start, so this goes on until no request is open. Failed
    // photos may remain, as they do not count as busy.
    while (requests.length > 0) await answer()
    expectNothingLost()
    expect(isBusy(store.getState())).toBe(false)
  },
)
