/*
 * Measures the item editor with two kinds of ratio: script time per key in the eBay form against a
 * bare text input, and the time from pressing a card to a usable screen against the time to switch
 * tabs. Both kinds first prepare a new seller's shop through `openShop`, outside the measured
 * stretch. Their loops alternate the measured action with its reference, and the medians of the
 * two series make one figure. `run` awaits the three figures one after another, so they don't
 * compete for the machine.
 */
import type { Page } from '@playwright/test'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { goBack, itemPath, openForm, openItem, storedItem } from '../e2e/support/editor'
import { fieldRow } from '../e2e/support/fields'
import { signInNewSeller } from '../e2e/support/seller'
import { type Backend, expect } from '../e2e/support/test'
import type { Benchmark, Figure } from './Benchmark'
import { median, ratioFigure, scriptTimePerKey } from './measure'
import { type BrowserBench, withBrowser } from './withBrowser'
import { withEmptyPage } from './withEmptyPage'

/** 35 rows with its optional fields; Etsy's has 25, the general form 20. */
const LARGEST_FORM = 'ebay'

/**
 * Odd, so that the median is a true middle value: the sixth of eleven after sorting.
 */
const ROUNDS = 11
/** Switching tabs takes a frame or two, so its median settles late. */
const OPENING_ROUNDS = 41
const PHOTOS = 25
const TITLE = 'Denim Trucker Jacket, Medium Wash'
const TYPED = ' with copper buttons and two chest pockets'

/** Opens the inventory of a seller whose jacket has 25 photos in each of its fifteen listings. */
async function openShop(page: Page, backend: Backend, hasItemActions = true) {
  const seller = await signInNewSeller(page, backend, { flags: { MOB_ITEM_ACTIONS: hasItemActions } })
  await backend.controls.addDemoInventory(seller)
  await backend.controls.connectMarketplace(seller, LARGEST_FORM, { username: 'robin', country: 'US' })
  const [photo] = (await storedItem(backend, seller, 'demo_jacket')).generalDetails.images
  // Copies the first stored photo 25 times under distinct ids. Index 0 falls back to an empty
  // suffix and keeps the id as it is; the others append their index, so `x` is followed by `x1` up
  // to `x24`.
  const photos = Array.from({ length: PHOTOS }, (_, index) => ({
    ...photo,
    id: `${photo?.id}${index || ''}`,
  }))
  const paths = ['generalDetails.images', ...MARKETPLACES.map((id) => `listings.${id}.overrides.images`)]
  await backend.controls.updateDocument(
    seller,
    itemPath(seller, 'demo_jacket'),
    Object.fromEntries(paths.map((path) => [path, photos])),
  )
  // Loaded only now, so that the app starts with the connected marketplace and the added photos
  // already stored.
  await page.goto('/')
}

function typing({ backend, inNewPage }: BrowserBench, emptyAddress: string): Promise<Figure> {
  return inNewPage((editor) =>
    inNewPage(async (bare) => {
      await openShop(editor, backend)
      await openItem(editor, TITLE)
      await openForm(editor, LARGEST_FORM)
      await editor.getByText('Show Optional Fields').click()
      await fieldRow(editor, 'Description').click()
      await editor.getByRole('textbox').click()
      await bare.goto(emptyAddress)
      await bare.getByRole('textbox').click()

      const [inForm, inBare]: [number[], number[]] = [[], []]
      // In turn, so that a change in the machine's load meets both alike.
      for (let round = 0; round < ROUNDS; round++) {
        // The text piles up in both fields, since nothing is cleared between rounds. After eleven
        // rounds the form's field holds the phrase eleven times in a row, which the check below
        // counts on.
        inForm.push(await scriptTimePerKey(editor, [...TYPED]))
        inBare.push(await scriptTimePerKey(bare, [...TYPED]))
      }
      // Keys that reach no field would cost next to nothing.
      expect(await editor.getByRole('textbox').inputValue()).toContain(TYPED.repeat(ROUNDS))
      return ratioFigure(
        'One key in the largest form, to a bare text input',
        median(inForm),
        median(inBare),
        3,
      )
    }),
  )
}

/** From the release of the press until the element has been painted, uncovered, and the page is free again. */
async function timeToUsable(page: Page, selector: string, press: () => Promise<void>): Promise<number> {
  // The closing `, 0` makes the script's value a plain number. Playwright waits for a promise that
  // a script evaluates to, and this one can't be fulfilled before the press that comes next. The
  // `setTimeout` after a successful look lets that frame be painted and waiting work run before
  // the clock is read.
  await page.evaluate(`window.timeToUsable = new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error('The screen did not come')), 20000)
    addEventListener('pointerup', ({ timeStamp }) => {
      const look = () => document.querySelector(${JSON.stringify(selector)})?.checkVisibility() &&
        !document.querySelector('[data-testid=loading-container]')
        ? setTimeout(() => resolve(performance.now() - timeStamp))
        : requestAnimationFrame(look)
      requestAnimationFrame(look)
    }, { once: true, capture: true })
  }), 0`)
  await press()
  return page.evaluate<number>('window.timeToUsable')
}

function opening(
  { backend, inNewPage }: BrowserBench,
  firstScreen: 'overview' | 'general form',
): Promise<Figure> {
  return inNewPage(async (page) => {
    const hasItemActions = firstScreen === 'overview'
    // The flag decides where a card leads, so the awaited element changes with it:
    // `open-ebay-form` for the overview, `item-form` for the general form.
    const editor = `[data-testid=${hasItemActions ? `open-${LARGEST_FORM}-form` : 'item-form'}]`
    const tab = (name: string) => page.getByRole('tab', { name }).click()
    await openShop(page, backend, hasItemActions)

    const [toEditor, toTab]: [number[], number[]] = [[], []]
    // Each round has to end on the Inventory tab, because the next one starts by pressing the card
    // there.
    for (let round = 0; round < OPENING_ROUNDS; round++) {
      toEditor.push(await timeToUsable(page, editor, () => page.getByText(TITLE).click()))
      await goBack(page)
      toTab.push(await timeToUsable(page, '[data-testid=settings-menu]', () => tab('Settings')))
      await tab('Inventory')
    }
    return ratioFigure(
      `From a card to the ${firstScreen}, to switching tabs`,
      median(toEditor),
      median(toTab),
      5,
    )
  })
}

export const run: Benchmark = () =>
  withBrowser(async (bench) => [
    await withEmptyPage((address) => typing(bench, address)),
    await opening(bench, 'overview'),
    await opening(bench, 'general form'),
  ])
