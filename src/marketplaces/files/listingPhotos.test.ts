import { Logger } from '#/core/context/Logger'
import type { DownloadRequest } from './FileTransfer'
import { downloadImages } from './listingPhotos'

function imageServer() {
  const cached = new Set<string>()
  const download = jest.fn(async ({ url }: DownloadRequest) => {
    const path = url.replace(/\?.*/, '')
    cached.add(path)
    const status = path === 'missing' ? 404 : 200
    return { path, formDataPath: { path }, status, clearCachedFile: () => void cached.delete(path) }
  })
  return { cached, download, context: { logger: Logger(), downloadASBlobToBase64Native: download } }
}

const photos = (...urls: string[]) => urls.map((url) => ({ url }))

it('gives the photos in their order', async () => {
  const downloads = await downloadImages(imageServer().context, photos('a', 'b', 'c', 'd'))
  expect(downloads.map(({ path }) => path)).toEqual(['a', 'b', 'c', 'd'])
})

it('fails on an error page, starts no further group and leaves no file behind', async () => {
  const { context, download, cached } = imageServer()
  await expect(downloadImages(context, photos('a', 'b', 'c', 'missing', 'e', 'f', 'g'))).rejects.toThrow()
  expect(download).toHaveBeenCalledTimes(6)
  expect(cached.size).toBe(0)
})
