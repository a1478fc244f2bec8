import { Logger } from '#/core/context/Logger'
import type { Item } from '#/model/item/Item'
import type { DownloadRequest } from './FileTransfer'
import { downloadImages, getImagesToList } from './listingPhotos'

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

it.each([
  [true, ['own'], 'own'],
  [true, [], 'general'],
  [false, ['own'], 'general'],
])(
  'with marketplace photos %s and the own photos %j, lists the %s ones',
  (useMarketplaceImages, own, listed) => {
    const item = {
      generalDetails: { images: photos('general') },
      listings: { mercari: { overrides: { images: photos(...own) } } },
    } as Item
    expect(getImagesToList({ marketplaceId: 'mercari', item, useMarketplaceImages })).toEqual(photos(listed))
  },
)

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
