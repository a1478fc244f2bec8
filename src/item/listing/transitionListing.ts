import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { ListingEvent } from '#/model/listing/ListingEvent'
import { type Objection, transition } from '#/model/listing/transition'
import { applyFieldChanges, type FieldChange } from '../document/fieldChanges'
import { changeStoredItem } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'

export interface ListingKey {
  /** Of the item's document. */
  path: string
  marketplaceID: string
}

interface Changed {
  /** As it is stored afterwards. */
  item: StoredItem
  objection?: Objection
}

interface Request {
  marketplaceID: string
  eventFor(item: StoredItem): ListingEvent
  resolve(changed: Changed): void
  reject(error: unknown): void
}

/** By document: the requests that wait for its running transaction to end. */
const queues = new Map<string, Request[]>()

export const listingChanges = (marketplaceID: string, change: StoredListing) =>
  Object.entries(change).map(([field, value]): FieldChange => [['listings', marketplaceID, field], value])

/**
 * Takes a listing through a transition, from what is stored at that moment. Transactions on one document undo
 * each other, so whatever is asked of an item while one runs goes into the next together.
 */
export function transitionListing(
  dependencies: ItemDependencies,
  { path, marketplaceID }: ListingKey,
  eventFor: Request['eventFor'],
): Promise<Changed> {
  return new Promise((resolve, reject) => {
    const request = { marketplaceID, eventFor, resolve, reject }
    const queue = queues.get(path)
    if (queue) queue.push(request)
    else void workOff(dependencies, path, [request])
  })
}

async function workOff(dependencies: ItemDependencies, path: string, queue: Request[]) {
  queues.set(path, queue)
  while (queue.length > 0) {
    const requests = queue.splice(0)
    try {
      await writeTogether(dependencies, path, requests)
    } catch (error) {
      for (const { reject } of requests) reject(error)
    }
  }
  queues.delete(path)
}

async function writeTogether(dependencies: ItemDependencies, path: string, requests: Request[]) {
  const objections = new Map<Request, Objection | undefined>()
  const item = await changeStoredItem(dependencies, path, (stored) => {
    let current = stored
    return requests.flatMap((request) => {
      const { marketplaceID, eventFor } = request
      const listing = current.listings?.[marketplaceID] ?? {}
      const verdict = transition({ listing, event: eventFor(current), marketplaceID, now: Date.now() })
      const changes = listingChanges(marketplaceID, verdict.change)
      objections.set(request, verdict.objection)
      current = applyFieldChanges(current, changes)
      return changes
    })
  })
  for (const request of requests) request.resolve({ item, objection: objections.get(request) })
}
