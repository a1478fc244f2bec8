/*
 * Drives the photo sheet, the photo editor and the AI suggestions through the browser, then
 * compares what the seller saw with what was stored, uploaded or shown on a marketplace. Faults
 * set through `backend.controls` decide when a request ends: 'hang' holds it until `clearFaults`,
 * which lets a test act in between, and `times: 1` lets a retry through. Where the order of photos
 * matters, plain files are told apart by their size in pixels. Steps within a test build on one
 * another, faults included, so they can't be reordered or run alone.
 */
import type { Page } from '@playwright/test'
import { range } from 'es-toolkit'
import get from 'es-toolkit/compat/get'
import sharp from 'sharp'
import type { Item } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import { expectAccessible } from './support/accessibility'
import type { TestSeller } from './support/controls'
import {
  goBack,
  leaveWithoutSaving,
  openForm,
  openItem,
  openNewItem,
  saveButton,
  saveItem,
  storedItem,
} from './support/editor'
import { done, fieldRow, fillField } from './support/fields'
import { openDraft } from './support/forms/openDraft'
import { chooseEntry, closeSheet, expectStatuses, quickAction, sheet, viewListing } from './support/listing'
import { addPhotos, choosePhotos, demoPhoto, openPhotos, photosAtRest, photoTiles } from './support/photos'
import { signInNewSeller, trackedEvents } from './support/seller'
import { siteAccount } from './support/siteAccount'
import { type Backend, expect, test } from './support/test'

const UPLOAD = '/api/media/upload'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true })

/**
 * Takes the first document and ignores others, so it suits a seller who has saved one item. With
 * none saved the result is undefined in spite of the type, and a caller that destructures it
 * throws.
 */
async function onlyItem({ controls }: Backend, seller: TestSeller): Promise<Item> {
  const [only] = await controls.listDocuments(seller, `users/${seller.uid}/items`)
  return only?.data as unknown as Item
}

async function uploaded(backend: Backend, { id }: ItemImage = {}) {
  return sharp(await (await fetch(`${backend.address('photos')}/${id}`)).bytes())
}

/** A file of one colour, told from the others by its size. */
async function plainFile(name: string, width: number, height: number, orientation = 1) {
  // The orientation is written as a tag and the pixels stay as they are: 600x400 with orientation
  // 6 is a picture that viewers show as 400x600.
  const picture = sharp({ create: { width, height, channels: 3, background: '#468' } })
  return {
    name,
    mimeType: 'image/jpeg',
    buffer: await picture.withMetadata({ orientation }).jpeg().toBuffer(),
  }
}

async function deletePhoto(page: Page, index: number) {
  await button(page, 'delete image').nth(index).click()
  await button(page, 'Confirm').click()
}

async function dragToFront(page: Page, index: number) {
  const [dragged, first] = [photoTiles(page).nth(index), photoTiles(page).first()]
  // Both boxes are measured before the press, because the tiles grow and move during the drag and
  // the checks below compare with where they stood.
  const [atRest, target] = [await dragged.boundingBox(), await first.boundingBox()]
  await dragged.hover()
  await page.mouse.down()
  // A photo that is held lifts and grows.
  await expect
    .poll(async () => (await dragged.boundingBox())?.width)
    .toBeGreaterThan((atRest?.width ?? 0) + 5)
  await page.mouse.move((target?.x ?? 0) + 20, (target?.y ?? 0) + 34, { steps: 20 })
  // The drop waits until the front tile has given way by more than 60 pixels; released sooner, the
  // photo could fall back to its old place.
  await expect.poll(async () => (await first.boundingBox())?.x).toBeGreaterThan((target?.x ?? 0) + 60)
  await page.mouse.up()
}

test('photos are saved as they are shown, and bad files and failed uploads cost no other', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await page.goto('/')
  await openNewItem(page)
  await openPhotos(page)

  await backend.controls.addFault(seller, { path: UPLOAD, effect: 'hang' })
  await choosePhotos(page, [
    await plainFile('huge.jpg', 8660, 5773),
    { name: 'empty.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(0) },
    await plainFile('sideways.jpg', 600, 400, 6),
    { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('no picture') },
    await plainFile('unwanted.jpg', 300, 300),
    await plainFile('best.jpg', 500, 500),
  ])
  // Six files are chosen and four get a tile: the empty one and the text file are turned away, and
  // huge, sideways, unwanted and best keep their order.
  await expect(photoTiles(page)).toHaveCount(4)
  await expect(shown(page, 'The accepted photo types are JPEG or PNG.')).toHaveCount(1)
  await expect(page.getByRole('progressbar', { name: 'Uploading' })).toHaveCount(3)
  await expectAccessible(page)
  // Index 2 is the unwanted photo. Once it is gone, best moves up from 3 to 2, and the drag puts
  // it in front: best, huge, sideways.
  await deletePhoto(page, 2)
  await dragToFront(page, 2)
  await done(page)
  await fillField(page, 'Title', 'Lamp')
  await expect(saveButton(page)).toBeDisabled()
  await expect(button(page, 'Back')).toBeDisabled()
  await backend.controls.clearFaults(seller)
  await expect(saveButton(page)).toBeEnabled()

  // Fails one request and then lets go, so 'Try Again' further down succeeds without the fault
  // being cleared.
  await backend.controls.addFault(seller, {
    path: UPLOAD,
    effect: 'fail',
    status: 500,
    message: 'Storage is full.',
    times: 1,
  })
  await addPhotos(page, 'vase')
  await expect(shown(page, '1 photo could not be uploaded. Storage is full.')).toBeVisible()
  await expectAccessible(page)

  // The created item is opened afresh, and the failed photo is still there to be tried again.
  await saveButton(page).click()
  await openForm(page, 'general')
  await openPhotos(page)
  await expectAccessible(page)
  await button(page, 'Photo 4, Try Again').click()
  await photosAtRest(page)
  await done(page)
  await saveItem(page)

  const { generalDetails, listings } = await onlyItem(backend, seller)
  const sizes = generalDetails.images.map(async (image) => {
    const { width, height } = await (await uploaded(backend, image)).metadata()
    return `${width}x${height} of ${image.originalMaxDimension}`
  })
  // The drag put best first. The 8660x5773 file is scaled so that its longer side is 2000, and
  // 5773 * 2000 / 8660 gives 1333. The sideways one is stored upright, with its longer side, 600,
  // as the maximum. The retried vase comes last.
  expect(await Promise.all(sizes)).toEqual([
    '500x500 of 500',
    '2000x1333 of 2000',
    '400x600 of 600',
    '800x800 of 800',
  ])
  expect(listings.ebay.overrides.images).toEqual(generalDetails.images)
})

test('a background is removed, the photo edited, and all of it undone', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend, { flags: { MOB_ITEM_ACTIONS: false } })
  await page.goto('/')
  await openNewItem(page)
  // Listening starts before the first photo is added, so that no request for one is missed. A
  // request without a width would go in as null.
  const sizesAsked = new Set<string | null>()
  page.on('request', (request) => {
    const url = new URL(request.url())
    if (url.origin === backend.address('photos')) sizesAsked.add(url.searchParams.get('width'))
  })
  await addPhotos(page, 'jacket', 'bag', 'boot')
  await saveButton(page).click()
  await expect(saveButton(page)).toHaveText('Save')
  const originals = (await onlyItem(backend, seller)).generalDetails.images

  await openPhotos(page)
  await button(page, 'Remove Background').click()
  await page.getByRole('switch', { name: 'Select All' }).click()
  await page.getByRole('checkbox', { name: 'Photo 3' }).click()
  await expect(page.getByRole('switch', { name: 'Select All' })).not.toBeChecked()
  await expectAccessible(page)
  await button(page, 'Remove Background (2)').click()
  await expect
    .poll(() => trackedEvents(backend, seller, 'Background removed'), { timeout: 30_000 })
    .toHaveLength(1)
  // Up to here the page has fetched photos at width 150 alone. A fetch at full size, for the list
  // or for the background removal, would add another entry.
  expect([...sizesAsked]).toEqual(['150'])

  await button(page, 'Photo 1').click()
  // With the photo host cut off the editor can't load its picture and has to say so. The route
  // must go before 'Edit' is pressed again.
  await page.route(`${backend.address('photos')}/**`, (route) => route.abort())
  await button(page, 'Edit').click()
  await expect(shown(page, 'please check your network connection')).toBeVisible()
  await expectAccessible(page)
  await page.unrouteAll()

  await button(page, 'Edit').click()
  await page.getByRole('slider', { name: 'Zoom' }).click()
  const picture = page.getByTestId('edited-picture')
  await picture.dragTo(picture, { targetPosition: { x: 300, y: 300 } })
  await page.getByRole('radio', { name: 'Adjust' }).click()
  await page.getByRole('slider', { name: 'Brightness' }).click({ position: { x: 150, y: 22 } })
  await page.getByRole('slider', { name: 'Contrast' }).press('ArrowRight')
  await expect(page.getByRole('slider', { name: 'Contrast' })).toHaveAttribute('aria-valuetext', '+5')
  await page.getByRole('radio', { name: 'Filter' }).click()
  await page.getByRole('radio', { name: 'Mono' }).click()
  await expectAccessible(page)
  // Taken before 'Apply', while the editor still shows the edits; the uploaded file is held
  // against this.
  const preview = sharp(await picture.screenshot())
  await button(page, 'Apply').click()
  await expect(picture).toBeHidden()
  await expect(button(page, 'Edit')).toBeEnabled()
  await goBack(page)
  await done(page)
  await saveItem(page)

  const [edited, cleaned, untouched] = (await onlyItem(backend, seller)).generalDetails.images
  // An edited or cleaned image carries its original in `originalImageMetadata`, which gives an
  // undo something to go back to. The untouched one is stored just as before.
  expect([edited?.originalImageMetadata, cleaned?.originalImageMetadata, untouched]).toEqual(originals)
  const result = await uploaded(backend, edited)
  expect(await result.metadata()).toMatchObject({ width: 1600, height: 1600 })
  // Preview and upload can differ in size, so both are shrunk to 16x16 pixels of raw colour. That
  // gives 16 * 16 * 3 = 768 values from each, and no pair may be 12 or more apart on the scale of
  // 0 to 255.
  const [seen, sent] = await Promise.all(
    [preview, result].map((each) => each.removeAlpha().resize(16, 16).raw().toBuffer()),
  )
  expect(
    Math.max(...[...(seen ?? [])].map((channel, index) => Math.abs(channel - (sent?.[index] ?? 0)))),
  ).toBeLessThan(12)

  await openPhotos(page)
  await button(page, 'Photo 1').click()
  await button(page, 'Undo All').click()
  await expect(button(page, 'Undo All')).toBeDisabled()
  await goBack(page)
  await done(page)
  await saveItem(page)
  // The first photo has its old background back and its edits undone, while the second keeps its
  // cleaned version.
  expect((await onlyItem(backend, seller)).generalDetails.images).toEqual([originals[0], cleaned, untouched])
})

test('a marketplace gets a list of its own, within its limit, and gives it up again', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  for (const marketplace of ['etsy', 'ebay'] as const) {
    await backend.controls.connectMarketplace(seller, marketplace, { username: 'lamps', country: 'US' })
  }
  await page.goto('/')
  await openNewItem(page)
  await openPhotos(page)
  // Four photos, three times each, make 12: two more than Etsy's limit of 10, hence the two
  // covered tiles further down.
  await choosePhotos(
    page,
    ['jacket', 'bag', 'boot', 'vase'].flatMap((name) => Array(3).fill(demoPhoto(name))),
  )
  await photosAtRest(page)
  await done(page)
  await expect(shown(page, '(+8 More)')).toBeVisible()
  await saveButton(page).click()

  await openForm(page, 'etsy')
  await expectAccessible(page)
  await openPhotos(page)
  await expect(shown(page, 'On Etsy the maximum number of images is 10.')).toBeVisible()
  await expect(photoTiles(page).getByTestId('cover-limit-image')).toHaveCount(2)
  await expect(page.getByTestId('upload-button')).toBeDisabled()
  await deletePhoto(page, 0)
  await expect(shown(page, 'will only apply to your Etsy listing.')).toBeVisible()
  await expectAccessible(page)
  await done(page)
  await saveItem(page)
  const { generalDetails, listings } = await onlyItem(backend, seller)
  expect(generalDetails.images).toHaveLength(12)
  // Etsy's list has 11 photos, still one over the limit, and is stored in full, while the general
  // list keeps its 12.
  expect(listings.etsy.overrides.images).toEqual(generalDetails.images.slice(1))

  await openPhotos(page)
  // Reverting drops Etsy's own list, so the 12 general photos are back, the deleted one among
  // them.
  await button(page, 'Revert Button').click()
  await expect(photoTiles(page)).toHaveCount(12)
  await expect(button(page, 'Revert Button')).toBeHidden()
  await done(page)
  await goBack(page)

  // Deleted photos are still in the stored item, and must not come back in a form that is first opened now.
  await openForm(page, 'general')
  await openPhotos(page)
  await button(page, 'delete image').first().click()
  await button(page, 'Delete All Photos').click()
  await done(page)
  await goBack(page)
  await openForm(page, 'ebay')
  await expect(page.getByTestId('ebay-form').getByText('Add Photos')).toBeVisible()
})

test('"List" waits for uploads, and the listing shows as many of its own photos as it may, in their order', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const username = await backend.controls.addDemoShop(seller)
  await backend.controls.addFault(seller, { path: UPLOAD, effect: 'hang' })
  // Twelve widths, 900 to 1010, since the end of the range is left out. The files are equally
  // high, so the width alone tells which photo is which.
  const widths = range(900, 1020, 10)

  // Presses 'List' while the new photos are still held, so the hang fault must be in place before
  // the call. Of the new photos, the third goes to the front.
  async function listWhileUploading() {
    await openDraft(page, 'etsy')
    await openPhotos(page)
    await deletePhoto(page, 0)
    await choosePhotos(page, await Promise.all(widths.map((width) => plainFile(`${width}.jpg`, width, 900))))
    await dragToFront(page, 2)
    await done(page)
    await button(page, 'List').click()
  }

  /** Half of it stands there when the upload is through. */
  async function typePriceAsUploadEnds(price: string) {
    // The half-typed '1' would go out as the price if the app stopped waiting as soon as the
    // upload ended. The wait for the response starts before the fault is cleared, or a quick
    // answer could be missed.
    await fieldRow(page, 'Listing Price').click()
    await page.getByRole('textbox').fill('1')
    const upload = page.waitForResponse(`**${UPLOAD}`)
    await backend.controls.clearFaults(seller)
    await upload
    await page.getByRole('textbox').fill(price)
    await done(page)
  }

  await test.step('a seller who leaves the item meanwhile is told', async () => {
    await listWhileUploading()
    await closeSheet(page)
    await goBack(page)
    await leaveWithoutSaving(page)
    await expect(sheet(page)).toContainText('You left the item before its photos were ready.')
  })

  await listWhileUploading()
  await backend.controls.clearFaults(seller)
  await expect(button(page, 'Delist')).toBeEnabled({ timeout: 30_000 })
  const photos = (await viewListing(page)).getByRole('img', { name: /^Photo/ })
  // The photo 920 wide was dragged to the front, so 900 and 910 follow it, and then 930 to 990: 3
  // + 7 = 10, the limit. 1000 and 1010 are left out. `naturalWidth` is 0 until an image has
  // loaded, hence the polling.
  await expect
    .poll(() => photos.evaluateAll((all: HTMLImageElement[]) => all.map((photo) => photo.naturalWidth)))
    .toEqual([920, 900, 910, ...widths.slice(3, 10)])

  await test.step('it waits for a background that is being removed, too, and then for the price that is being typed', async () => {
    // This time the remover is held and not the upload. Its result is uploaded afterwards, and
    // that is the response `typePriceAsUploadEnds` waits for.
    await backend.controls.addFault(seller, { path: '/api/rest/v1/background_remover', effect: 'hang' })
    await goBack(page)
    await openForm(page, 'general')
    await openPhotos(page)
    await button(page, 'Remove Background').click()
    await page.getByRole('checkbox', { name: 'Photo 1' }).click()
    await button(page, 'Remove Background (1)').click()
    await done(page)
    await goBack(page)
    await quickAction(page, 'ebay', 'List Item')
    await expect(sheet(page)).toContainText('You can close and continue listing')
    await closeSheet(page)
    await openForm(page, 'general')
    await typePriceAsUploadEnds('123')
    await goBack(page)
    await expectStatuses(page, { ebay: 'Listed' })
    const listing = (await siteAccount(backend.address('sites'), 'ebay', username).listings()).at(-1)
    expect(listing?.price).toBe('$123.00')
    // The demo photos are JPEGs, and the remover gives PNGs.
    expect(listing?.photos).toEqual([expect.stringContaining('.png')])
  })

  await test.step('a photo whose upload failed before holds it back', async () => {
    // Without `times` the fault stays until the next step clears it, so a retry can't get the
    // photo through.
    await backend.controls.addFault(seller, { path: UPLOAD, effect: 'fail', status: 400 })
    await openForm(page, 'general')
    await openPhotos(page)
    await choosePhotos(page, demoPhoto('jeans'))
    await expect(shown(page, '1 photo could not be uploaded.')).toBeVisible()
    await done(page)
    await goBack(page)
    await quickAction(page, 'ebay', 'Delist & Relist Item')
    await expect(sheet(page)).toContainText('Not all of your photos could be uploaded.')
  })

  await test.step('a copy waits for an upload and then for the price that is being typed', async () => {
    await closeSheet(page)
    await backend.controls.clearFaults(seller)
    await backend.controls.addFault(seller, { path: UPLOAD, effect: 'hang' })
    await openForm(page, 'general')
    await openPhotos(page)
    await choosePhotos(page, demoPhoto('boot'))
    await done(page)
    await button(page, 'More actions').click()
    await chooseEntry(page, 'Copy Item')
    await button(page, 'Confirm').click()
    await closeSheet(page)
    await typePriceAsUploadEnds('120')
    await expect(sheet(page)).toContainText('Done. Find the copied item in your inventory')
    const items = await backend.controls.listDocuments(seller, `users/${seller.uid}/items`)
    // The item and its copy both have the price as it was finally typed; a copy made too early
    // would have '1'.
    expect(items.filter(({ data }) => get(data, 'generalDetails.price') === '120')).toHaveLength(2)
    await closeSheet(page)
    await goBack(page)
  })

  // The photo goes into eBay's form whichever marketplace is delisted. On return the upload is
  // still held and the delisting is pending, and the caller either clears the fault or leaves the
  // item.
  async function delistWhileUploading(marketplaceID: string) {
    await backend.controls.addFault(seller, { path: UPLOAD, effect: 'hang' })
    await openForm(page, 'ebay')
    await openPhotos(page)
    await choosePhotos(page, demoPhoto('vase'))
    await done(page)
    await goBack(page)
    await quickAction(page, marketplaceID, 'Delist Item')
    await button(page, 'Yes, delist').click()
    await closeSheet(page)
  }

  await test.step('a delisting waits for an upload, but stores nothing of a field that is open', async () => {
    await delistWhileUploading('ebay')
    await openForm(page, 'ebay')
    await fieldRow(page, 'Title').click()
    await page.getByRole('textbox').fill('De')
    await backend.controls.clearFaults(seller)
    const ebay = siteAccount(backend.address('sites'), 'ebay', username)
    await expect.poll(async () => (await ebay.listings()).at(-1)?.status).toBe('delisted')
    await done(page)
    // The 'De' in the title is an edit the seller has yet to save: it enables the button, but the
    // stored title must be the old one although the delisting has gone through.
    await expect(saveButton(page)).toBeEnabled()
    const { listings } = await storedItem(backend, seller, 'demo_dress')
    expect(listings.ebay.overrides.title).toBe('Green Polka Dot Sundress')
  })

  await test.step('a delisting goes ahead when the item is left during an upload', async () => {
    await goBack(page)
    await delistWhileUploading('etsy')
    // The upload is still held here, so the delisting has to go ahead without the photo. A new
    // listing is given up in the same situation, as the first step shows.
    await leaveWithoutSaving(page)
    const etsy = siteAccount(backend.address('sites'), 'etsy', username)
    await expect.poll(async () => (await etsy.listings()).at(-1)?.status).toBe('delisted')
  })
})

test('suggestions mark their fields, are shuffled in, and are there at the next visit', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const markers = page.getByTestId('ai-suggestion-icon').filter({ visible: true })
  await page.goto('/')
  await openNewItem(page)
  await fillField(page, 'Title', 'Mine')
  await expect(button(page, 'AI Suggestions')).toBeHidden()
  await addPhotos(page, 'jacket', 'sweater')
  await expectAccessible(page)

  await backend.controls.addFault(seller, {
    path: '/api/rest/v1/ai/predict',
    effect: 'fail',
    status: 500,
    times: 1,
  })
  await button(page, 'AI Suggestions').click()
  await page.getByRole('checkbox', { name: 'Photo 1' }).click()
  await expectAccessible(page)
  // The second photo completes the choice, and the request goes off without another button being
  // pressed.
  await page.getByRole('checkbox', { name: 'Photo 2' }).click()
  await expect(shown(page, 'We couldn’t get the AI suggestions for your item.')).toBeVisible()
  await expectAccessible(page)
  await button(page, 'Try again').click()

  await expect(markers).toHaveCount(5)
  // A suggestion doesn't overwrite what the seller typed; the shuffle below does so on request.
  await expect(fieldRow(page, 'Title')).toContainText('Mine')
  await expect(saveButton(page)).toBeDisabled()
  await expectAccessible(page)
  // What each row should hold after one shuffle. For the brand the pattern fixes just the letter
  // after the asterisk.
  const shuffled = {
    Title: 'Blue Denim Jacket',
    'Primary Color': 'Blue',
    Category: 'Denim Jackets',
    Brand: /Brand \*B/,
  }
  for (const [label, value] of Object.entries(shuffled)) {
    await fieldRow(page, label).click()
    await button(page, 'Shuffle Button').click()
    await expectAccessible(page)
    await done(page)
    await expect(fieldRow(page, label)).toContainText(value)
  }
  await saveItem(page)

  await backend.controls.addFault(seller, {
    path: '/api/rest/v1/ai/stored-suggestions/*',
    effect: 'fail',
    status: 500,
    times: 1,
  })
  // The reload drops what the page held, so the suggestions have to be fetched again, and the
  // first request for them fails.
  await page.reload()
  await openItem(page, 'Blue Denim Jacket')
  await button(page, 'Try again').click()
  await openForm(page, 'general')
  await expect(markers).toHaveCount(5)
  // Two requests: the one that failed and its retry. The visit after the reload added none, as it
  // used the stored suggestions.
  expect(await backend.controls.requests(seller, '/api/rest/v1/ai/predict')).toHaveLength(2)
})

test('two editors each add a photo and save in turn, and the item has both', async ({
  page,
  context,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoInventory(seller)
  // Reads the general list and Poshmark's together, since both additions and the deletion have to
  // reach both.
  const photos = async () => {
    const { generalDetails, listings } = await storedItem(backend, seller, 'demo_jacket')
    return [generalDetails.images, listings.poshmark.overrides.images ?? []]
  }
  const { title, images } = (await storedItem(backend, seller, 'demo_jacket')).generalDetails
  const other = await context.newPage()
  // Both pages add their photo before either saves, so each starts from the same stored item.
  for (const editor of [page, other]) {
    await editor.goto('/')
    await openItem(editor, title)
    await openForm(editor, 'general')
    await addPhotos(editor, 'bag')
  }

  await saveItem(other)
  await page.bringToFront()
  await openPhotos(page)
  // Without a reload, the page shows the photos from the start, its own unsaved one and the one
  // the other editor has just saved.
  await expect(photoTiles(page)).toHaveCount(images.length + 2)
  await deletePhoto(page, 0)
  await done(page)
  await saveItem(page)

  for (const list of await photos()) {
    // Two were added and the first deleted: with 3 photos at the start, 3 + 2 - 1 = 4.
    expect(list).toHaveLength(images.length + 1)
    expect(list).not.toContainEqual(images[0])
  }
})
