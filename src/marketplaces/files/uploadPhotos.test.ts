import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import type { ItemImage } from '#/model/item/ItemImage'
import { type UploadOptions, uploadPhotos } from './uploadPhotos'

const NAMES = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h']

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** Every photo is quicker than the one before it, both ways. */
async function transferAll({ unreachable = '', refused = '', flaky = '' }, options?: UploadOptions) {
  const files = new Set<string>()
  const seen = { started: [] as string[], mostFiles: 0, mostUploads: 0, mostLateUploads: 0 }
  let uploads = 0
  const slowness = (name: string) => 100 - 10 * NAMES.indexOf(name)

  const { context } = fakeContext({
    async downloadASBlobToBase64Native({ url }) {
      const path = /photo-(\w)/.exec(url)?.[1] ?? ''
      await pause(slowness(path))
      if (path === unreachable) throw new Error('Network request failed')
      seen.mostFiles = Math.max(seen.mostFiles, files.add(path).size)
      return { path, formDataPath: { path }, status: 200, clearCachedFile: () => files.delete(path) }
    },
  })
  const images = NAMES.map(
    (name): ItemImage => ({ version: 3, id: `photo-${name}`, originalMaxDimension: 800 }),
  )

  const outcome = uploadPhotos(
    context,
    images,
    async ({ path, index }) => {
      const isFirstTry = !seen.started.includes(path)
      seen.started.push(path)
      if (index >= 3) seen.mostLateUploads = Math.max(seen.mostLateUploads, uploads + 1)
      seen.mostUploads = Math.max(seen.mostUploads, ++uploads)
      await pause(slowness(path) * 2)
      uploads--
      if (path === refused || !files.has(path)) throw new TralixError('Refused')
      if (path === flaky && isFirstTry) throw new Error('Broken off')
      return NAMES[index] === path && path
    },
    options,
  )
    .catch((error: Error) => error.message)
    .then((result) => ({ result, filesLeft: [...files], ...seen }))
  await jest.runAllTimersAsync()
  return outcome
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('two photos go up at a time, from three files at most, and come back in their order', async () => {
  expect(await transferAll({})).toMatchObject({ result: NAMES, mostUploads: 2, mostFiles: 3, filesLeft: [] })
})

test.each([
  [{ refused: 'b' }, 'Refused'],
  [{ unreachable: 'd' }, errorMessagesDict.image.uploading],
])('the failure of %j stops the rest and leaves no file', async (failure, message) => {
  const { result, filesLeft, started } = await transferAll(failure)
  expect({ result, filesLeft }).toEqual({ result: message, filesLeft: [] })
  expect(started).not.toContain('e')
})

test.each<[UploadOptions, object]>([
  [{ atOnce: 4 }, { mostUploads: 4, mostFiles: 4 }],
  [
    { atOnce: 3, oneByOneFrom: 3 },
    { mostUploads: 3, mostLateUploads: 1 },
  ],
])('with %j it sees %j', async (options, seen) => {
  expect(await transferAll({}, options)).toMatchObject({ ...seen, result: NAMES, filesLeft: [] })
})

test.each([
  [{ flaky: 'b' }, NAMES, 2],
  [{ refused: 'b' }, 'Refused', 1],
])('with three tries, %j ends in %j after %d uploads of that photo', async (failure, expected, times) => {
  const { result, started } = await transferAll(failure, { tries: 3 })
  expect([result, started.filter((name) => name === 'b').length]).toEqual([expected, times])
})
