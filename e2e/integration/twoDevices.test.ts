// Two devices work on one item, and chance decides whose request or answer comes next, or is lost.
// `TRALIX_SEEDS=100-200` tries other seeds.

import { noop, range, sumBy } from 'es-toolkit'
import type { ItemAPI } from '#/item/ItemAPI'
import type { Item } from '#/model/item/Item'
import type { Listing } from '#/model/item/Listing'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { isSold } from '#/model/listing/listingState'
import { itemAllSales } from '#/model/selectors/sales'
import { updateUserSettings } from '#/screens/SaleDetection/store/userSettings'
import { seededChance } from '../../backend/demo/seededChance'
import { controls } from '../support/controls'
import { connectedShop, type Shop, SITES, type Site } from './support/connectedShop'
import { steppedDevices } from './support/steppedDevices'

/**
 * '100-200' gives both ends. A single number such as '7' leaves the second part out, so the last
 * seed equals the first and one seed runs.
 */
const [FIRST_SEED = 1, LAST_SEED = FIRST_SEED] = (process.env.TRALIX_SEEDS ?? '1-16').split('-').map(Number)
const STEPS_PER_SEED = 120

/**
 * `name` ties a device to its gates in the network. `storage` outlives a restart, while `api` is
 * replaced by a newly loaded one.
 */
interface Device {
  name: string
  storage: Map<string, string>
  api: ItemAPI
  /** The item on its screen, which may lag behind. */
  seen: Item
}

/**
 * `hasEnded` turns true when the work settles, whether well or badly, or when a restart of its
 * device abandons it.
 */
type Task = { device: Device; hasEnded: boolean }

type World = Awaited<ReturnType<typeof createWorld>>

/**
 * Shared by all seeds. Each seed adds a dress of its own and starts its own two devices on the
 * shop's dependencies.
 */
let shop: Shop

beforeAll(async () => {
  shop = await connectedShop()
  const saleDetection = Object.fromEntries(SITES.map((site) => [site, { enabled: true }]))
  await updateUserSettings(shop.bench.dependencies.apiClient, { saleDetection })
})

/**
 * All random choices of a run come from the `chance` made here, so a failing seed can be tried
 * again with the same draws.
 */
async function createWorld(seed: number) {
  const chance = seededChance(seed)
  const units = 1 + chance.below(3)
  const { itemID, live } = await shop.addDress(units)
  const isComputerOn = chance.happens(0.7)
  await controls.switchComputer(shop.bench.seller, isComputerOn)
  const network = steppedDevices(shop.bench.dependencies)
  // Reads with the bench's own API, not with a device's, so that looking at the item never waits
  // at a gate.
  const look = () => shop.bench.api.getItem(itemID)
  const stored = await look()
  const devices = ['A', 'B'].map((name): Device => {
    const storage = new Map<string, string>()
    return { name, storage, api: network.start(name, storage), seen: stored }
  })

  return {
    chance,
    network,
    devices,
    units,
    isComputerOn,
    look,
    readLive: live,
    stored,
    live: await live(),
    tasks: [] as Task[],
    lastPrice: 0,
    storedSales: new Set<unknown>(),
    missedSales: [] as Site[],
    soldAt: new Set<Site>(),
    /** The seller acted against a warning or an attempt: what goes up until these tasks end is her own risk. */
    risks: [] as { site: Site; tasks: Task[] }[],
    ownRisk: new Set<string>(),
    /** Once the last unit has sold, nothing breaks, and the seller does not clear up by hand. */
    endsCalmly: seed % 4 !== 0,
  }
}

const isUnderWay = ({ status }: Listing) => status.listing || status.delisting
/** A sale by hand is known by its price. */
const nameOf = ({ event_id, price_sold }: SaleRecord) => event_id ?? price_sold

/**
 * The quantity is kept as text, so it is compared with '0' and not with the number.
 */
const isSoldOut = (item: Item) => item.generalDetails.quantity === '0'

/**
 * A message with 'may be listed' counts in either case. Otherwise, with an ID, the message must
 * contain that ID, and without one the word 'further'.
 */
const warnsOf = ({ listingAttemptMessages = [] }: Listing, id?: string) =>
  listingAttemptMessages.some(
    ({ message }) => message.includes('may be listed') || message.includes(id ?? 'further'),
  )

/**
 * Seeds 4, 8, 12 and so on are never calm, so their failures, restarts and other deeds go on after
 * the last unit has sold.
 */
const isCalm = (world: World) => world.endsCalmly && isSoldOut(world.stored)

const running = (world: World) => world.tasks.filter(({ hasEnded }) => !hasEnded)

/**
 * The task is counted at once and marked as ended later. A rejection is swallowed because refused
 * and lost requests are part of the play; what counts is what the item says afterwards.
 */
function begin(world: World, device: Device, work: Promise<unknown>) {
  const task = { device, hasEnded: false }
  world.tasks.push(task)
  void work.catch(noop).then(() => Object.assign(task, { hasEnded: true }))
}

/**
 * Keeps the task objects themselves, not copies, so `observe` can tell when the last of them has
 * ended.
 */
const takeRisk = (world: World, site: Site) => world.risks.push({ site, tasks: running(world) })

const argsOf = (item: Item, site: Site) => ({
  item,
  marketplaceID: site,
  marketplace: shop.connections[site],
})

function list(world: World, { api }: Device, item: Item, site: Site) {
  // Once the caller has counted the task.
  if (warnsOf(item.listings[site])) queueMicrotask(() => takeRisk(world, site))
  return api.list(argsOf(item, site))
}

/** It is told that another sale has come in, which may be this one. */
const isAnswered = (failure: Error) => failure.message.includes('Another sale')

/** As the sale screens do it: pressed again until it is answered, and followed by delisting or relisting. */
async function recordSale(world: World, device: Device, place: Site | 'in-person') {
  // Taken once, before the first press. `device.seen` may change while the sale is being recorded,
  // but each repeated press must send the same item and quantity.
  const { api, seen: item } = device
  // Prices count up from 1 and so serve as names: the first sale by hand costs 1 and has the ID
  // 'sale-1'. Two sales with one price could not be told apart by the rules.
  const price = ++world.lastPrice
  const currentQuantity = Number(item.generalDetails.quantity)
  const shouldRelistCheck = place === 'mercari' && currentQuantity > 1
  const markAsSold = {
    marketplaceID: place,
    saleRecord: { marketplace: place, price_sold: price },
    quantitySold: 1,
    currentQuantity,
    manageMQCheck: true,
    shouldRelistCheck,
    newListingsQuantity: [
      {
        marketplace: place,
        quantity: currentQuantity - 1,
        status: currentQuantity > 1 ? 'listed' : 'sold',
      } as const,
    ],
  }
  // Any failure but 'Another sale' leads to another press with the same `newSaleID`. The first
  // attempt may have been stored although its answer was lost, and the sale must still be there
  // just once.
  const press = (): Promise<Item | undefined> =>
    api
      .markAsSold({ item, marketplaceID: place, formValues: { markAsSold }, newSaleID: `sale-${price}` })
      .catch((failure) => (isAnswered(failure) ? undefined : press()))
  const after = await press()
  // The answer was that another sale has come in, so this price is not yet demanded of the item.
  // Should it be stored after all, `observe` will note it.
  if (!after) return
  world.storedSales.add(price)

  // The index is applied before `await`: what is waited for is the second element that `delistAll`
  // returns.
  if (isSoldOut(after)) await api.delistAll({ item: after })[1]
  else if (shouldRelistCheck) await list(world, device, after, 'mercari')
}

/** The back end has recorded it and, with the computer on, delisted. The seller adds the details. */
async function completeDetectedSale(world: World, { api, seen: item }: Device, place: Site) {
  // The buyer's purchase was made just before, so the sale in question is the newest one at this
  // site. If that did not come from a sale event, the purchase went undetected, and the rule on
  // purchases reports the site.
  const saleToEdit = item.listings[place].sales?.at(-1)
  if (saleToEdit?.source !== 'saleEvent') return void world.missedSales.push(place)

  const markAsSold = {
    marketplaceID: place,
    saleRecord: { marketplace: place, price_sold: 0, marketplace_fees: 1 },
    quantitySold: 1,
    currentQuantity: Number(item.generalDetails.quantity),
    newListingsQuantity: [],
  }
  // Pressed until it succeeds, with no way out, since here the sale is already in the item and is
  // being edited.
  const press = (): Promise<Item> =>
    api
      .markAsSold({
        item,
        marketplaceID: place,
        formValues: { markAsSold },
        saleToEdit,
        newSaleID: 'unused',
        formType: 'sale_detection',
      })
      .catch(press)
  const after = await press()
  if (isSoldOut(after) && !world.isComputerOn) await api.delistAll({ item: after })[1]
}

interface Deed {
  /**
   * The number of tickets the deed has in the draw, for each site where it is on offer.
   */
  weight: number
  /** By what the device shows. A buyer goes by the marketplace. */
  isOffered(listing: Listing, item: Item, live: string[], world: World, site: Site): unknown
  /** What happens at the marketplace first. */
  onSite?(world: World, device: Device, site: Site): Promise<unknown>
  /**
   * Must return its promise without being awaited, because the work will stop at gates that later
   * steps have to open.
   */
  run(world: World, device: Device, site: Site): Promise<unknown>
}

/** What can be begun at any step. */
const DEEDS: Record<string, Deed> = {
  lists: {
    weight: 6,
    isOffered: ({ status }, item) => (status.notListed || status.delisted) && !isSoldOut(item),
    run: (world, device, site) => list(world, device, device.seen, site),
  },
  delists: {
    weight: 4,
    isOffered: ({ status }) => status.listed,
    run: (_, { api, seen }, site) => api.delist(argsOf(seen, site)),
  },
  relists: {
    weight: 2,
    isOffered: ({ status }, item) => status.listed && !isSoldOut(item),
    async run(world, device, site) {
      // A truthy result ends the deed before anything is listed again. Otherwise the item is read
      // anew, as `device.seen` dates from before the delisting and the other device may have sold
      // or listed it since.
      if (await device.api.delist(argsOf(device.seen, site))) return
      const item = await device.api.getItem(device.seen.itemID)
      if (item.listings[site].status.delisted && !isSoldOut(item)) await list(world, device, item, site)
    },
  },
  'records a sale': {
    weight: 4,
    // The device's sight may be old, so the marketplace must still have the listing live.
    // Otherwise the seller would record the sale of something that is no longer there.
    isOffered: ({ status, listedID }, item, live) =>
      status.listed && live.includes(listedID ?? '') && !isSoldOut(item),
    onSite: (_, { seen }, site) => shop.accountAt(site).setStatus(seen.listings[site].listedID ?? '', 'sold'),
    run: recordSale,
  },
  'has a buyer': {
    weight: 4,
    isOffered(_listing, _item, live, { stored, isComputerOn }, site) {
      const listing = stored.listings[site]
      // Goes by the stored item, not by what the device shows. With the computer off, eBay is the
      // one site that gets buyers, as a purchase elsewhere would not be expected to be detected.
      return (isComputerOn || site === 'ebay') && live.includes(listing.listedID ?? '') && !isSold(listing)
    },
    async onSite(world, device, site) {
      await shop.accountAt(site).buy(world.stored.listings[site].listedID ?? '')
      // The device must see the item with the detected sale in it, because `completeDetectedSale`
      // takes the sale to edit from `device.seen`.
      device.seen = await world.look()
    },
    run: completeDetectedSale,
  },
  'sells in person during work': {
    weight: 1,
    // The site decides just whether the deed is on offer. The sale itself is recorded as
    // 'in-person'.
    isOffered: (listing, item) => isUnderWay(listing) && !isSoldOut(item),
    run: (world, device) => recordSale(world, device, 'in-person'),
  },
  'says it is not listed': {
    weight: 1,
    isOffered: (listing) => isUnderWay(listing) || warnsOf(listing),
    run(world, { api, seen }, site) {
      // Waits for `begin` to count this task, so that the risk also lasts until the marking itself
      // has ended.
      queueMicrotask(() => takeRisk(world, site))
      return api.markAsNotListed(argsOf(seen, site))
    },
  },
}

/**
 * Gives a line for the log, or undefined if nothing was on offer, in which case the step is passed
 * over without a check.
 */
async function beginDeed(world: World): Promise<string | undefined> {
  const { chance } = world
  const device = chance.oneOf(world.devices)
  // In about three of ten cases the device acts on what it saw before, which is how the two come
  // to work against each other.
  const isFresh = chance.happens(0.7)
  if (isFresh) device.seen = await world.look()

  // Each offer appears as often as its weight. If 'lists' is open at one site and 'delists' and
  // 'relists' at another, there are 6 + 4 + 2 tickets, and listing is drawn in half of the cases.
  // In a calm end 'lists' remains, for a device with an older sight may still try it.
  const offers = SITES.flatMap((site) =>
    Object.entries(DEEDS)
      .filter(([name]) => name === 'lists' || !isCalm(world))
      .filter(([, { isOffered }]) =>
        isOffered(device.seen.listings[site], device.seen, world.live[site], world, site),
      )
      .flatMap(([name, deed]) => range(deed.weight).map(() => ({ site, name, deed }))),
  )
  if (offers.length === 0) return undefined
  const { site, name, deed } = chance.oneOf(offers)
  // Awaited, so that the marketplace has changed before the device's work starts.
  await deed.onSite?.(world, device, site)
  // `deed.run` is called before `begin` gets its promise and counts the task. This is why the
  // deeds put off `takeRisk` to a microtask.
  begin(world, device, deed.run(world, device, site))
  return `${device.name} ${name} on ${site}${isFresh ? '' : ', by an older sight of the item'}`
}

function restart(world: World, device: Device) {
  world.network.cutOff(device.name)
  // Work that is cut off never settles, so its tasks are ended by hand. Left open, they would keep
  // risks alive and make new deeds rarer for good. This must come before the `begin` below, whose
  // task is a living one.
  for (const task of world.tasks) task.hasEnded ||= task.device === device
  device.api = world.network.start(device.name, device.storage)
  begin(world, device, device.api.getItem(device.seen.itemID))
}

async function takeStep(world: World): Promise<string | undefined> {
  const { chance, network } = world
  // The more is under way, the rarer a new deed: with one task or none the chance is 0.3, with
  // three it is 0.1. With no gate to open, a deed is the one way on.
  if (network.gates().length === 0 || chance.happens(0.3 / Math.max(running(world).length, 1)))
    return beginDeed(world)

  const gate = chance.oneOf(network.gates())
  const device = world.devices.find(({ name }) => name === gate.device)
  if (device && !isCalm(world) && chance.happens(0.02)) {
    restart(world, device)
    return `${device.name} is cut off, and opens the item again`
  }
  // A pause has no `fail` and can just pass.
  if (gate.fail && !isCalm(world) && chance.happens(0.06)) {
    gate.fail()
    return `${gate.device} FAILED ${gate.label}`
  }
  gate.pass()
  return `${gate.device} ${gate.label}`
}

/** Reads the item and the sites, and notes what must stay true from here on. */
async function observe(world: World) {
  // All work must have ended or stand at a gate first. Otherwise the item and the sites could be
  // read on either side of a change, and the rules would compare two different moments.
  await world.network.rest()
  ;[world.stored, world.live] = await Promise.all([shop.bench.stored(world.stored), world.readLive()])
  for (const sale of itemAllSales(world.stored)) world.storedSales.add(nameOf(sale))
  // Sites are added and not removed, so a later step that loses the sold status is noticed.
  for (const site of SITES) if (world.stored.listings[site].status.sold) world.soldAt.add(site)
  // IDs are noted before the ended risks are dropped, so that a listing which went up in a risk's
  // last step is still counted. An ID once noted stays excused for the rest of the run.
  for (const { site } of world.risks) for (const id of world.live[site]) world.ownRisk.add(id)
  world.risks = world.risks.filter(({ tasks }) => tasks.some(({ hasEnded }) => !hasEnded))
}

/** The live listings, but for those at the seller's own risk, of which the item does not say this. */
const liveUnless = (world: World, isTold: (listing: Listing, id: string) => unknown) =>
  SITES.flatMap((site) =>
    world.live[site]
      .filter((id) => !world.ownRisk.has(id) && !isTold(world.stored.listings[site], id))
      .map(() => site),
  )

/** Each gives what breaks it. */
type Rules = Record<string, (world: World) => unknown[]>

const AFTER_EVERY_STEP: Rules = {
  'every sale is there, once': ({ stored, storedSales }) =>
    [...storedSales].filter(
      (name) => itemAllSales(stored).filter((sale) => nameOf(sale) === name).length !== 1,
    ),
  'every purchase is detected': ({ missedSales }) => missedSales,
  'what has sold stays sold': ({ stored, soldAt }) =>
    [...soldAt].filter((site) => !stored.listings[site].status.sold),
  'the stock is what the sales have left': ({ stored, units }) => {
    // Two devices may sell more than there is: with 2 units and 3 sold, the stock must be 0, not
    // -1.
    const left = Math.max(units - sumBy(itemAllSales(stored), ({ quantity = 0 }) => quantity), 0)
    // Gives the wrong quantity itself, so that the error shows it.
    return [stored.generalDetails.quantity].filter((quantity) => quantity !== String(left))
  },
  'a live listing shows as listed, under way or perhaps listed': (world) =>
    liveUnless(
      world,
      (listing, id) =>
        (listing.status.listed && listing.listedID === id) || isUnderWay(listing) || warnsOf(listing, id),
    ),
}

const AT_THE_END: Rules = {
  'nothing is left under way': ({ stored }) => SITES.filter((site) => isUnderWay(stored.listings[site])),
  // Where the take-down itself may break, the item need only say "listed".
  'nothing stays on sale unseen after the last unit': (world) =>
    isSoldOut(world.stored) && world.endsCalmly
      ? liveUnless(world, (listing, id) => warnsOf(listing, id) || listing.delistingAttemptMessages?.length)
      : [],
}

// `range` leaves out its end, hence the 1: seeds 1 to 16 need `range(1, 17)`.
test.each(range(FIRST_SEED, LAST_SEED + 1))(
  'the item says what is true, seed %i',
  async (seed) => {
    const world = await createWorld(seed)
    // The story so far. When a rule breaks, it is printed whole with the error, since the cause
    // often lies some steps back.
    const steps = [`${world.units} in stock, the computer is ${world.isComputerOn ? 'on' : 'off'}`]

    function hold(rules: Rules) {
      for (const [rule, breachesOf] of Object.entries(rules)) {
        const breaches = breachesOf(world)
        if (breaches.length > 0) throw new Error(`Not true: ${rule} (${breaches})\n${steps.join('\n')}`)
      }
    }
    async function after(step: string | undefined) {
      if (!step) return
      await observe(world)
      // Each site shows its status keys and its number of live listings, such as 'listed/1'.
      const statuses = SITES.map(
        (site) => `${Object.keys(world.stored.listings[site].status)}/${world.live[site].length}`,
      )
      steps.push(`${step.padEnd(70)} ${statuses.join(' ')}`)
      hold(AFTER_EVERY_STEP)
    }

    for (const _ of range(STEPS_PER_SEED)) await after(await takeStep(world))
    // Opens what is still closed, without failures or new deeds. The gates are read again each
    // time, because work that goes on may stop at a new one.
    for (let [gate] = world.network.gates(); gate; [gate] = world.network.gates()) {
      gate.pass()
      await after(`${gate.device} ${gate.label}`)
    }
    // Holds just here, as work may rightly be under way until the last gate has opened.
    hold(AT_THE_END)
  },
  120_000,
)
