/*
 * Checks which address a photo record yields for listing, showing and previewing, both for the
 * image server and for older records that hold their addresses themselves.
 */
import { getImageServerHostV3 } from '#/core/settings/imageServer'
import { getImage, getImageURLToList, getImageURLToPreview } from './imageURLs'

const at = (side: number) =>
  `${getImageServerHostV3()}/a/b.jpg?width=${side}&height=${side}&fit=bounds&bg-color=fff&canvas=${side},${side}`
const id = 'a/b.jpg'

// A side of 600 is raised to 800, 1200 stays, and 4000 is cut to 1600. Version 2 counts as 1600. A
// cloudinary address wins over the identifier, and without an identifier the large address comes
// before the full one.
it.each([
  [{ id, version: 3, originalMaxDimension: 600 }, at(800), at(150)],
  [{ id, version: 3, originalMaxDimension: 1200 }, at(1200), at(150)],
  [{ id, version: 3, originalMaxDimension: 4000 }, at(1600), at(150)],
  [{ id, version: 2 }, at(1600), at(150)],
  [{ id, version: 2, url: 'cloudinary/x' }, 'cloudinary/x', 'cloudinary/x'],
  [{ url: 'full', _l: 'large', url_s: 'small' }, 'large', 'small'],
])('addresses the photo %j', (image, large, small) => {
  expect(getImageURLToList(image)).toBe(large)
  expect(getImage(image)).toBe(large)
  expect(getImageURLToPreview(image)).toBe(small)
})

// 900 lies within the limits, so it is kept.
it('asks for a size, no canvas and a format of its own', () => {
  expect(getImageURLToList({ id, version: 2 }, 900, 'lg', false, 'jpg')).toBe(
    `${getImageServerHostV3()}/a/b.jpg?width=900&height=900&fit=bounds&format=jpg`,
  )
})
