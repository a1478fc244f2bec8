import { delay } from 'es-toolkit/promise/delay'
import {
  deleteField,
  doc,
  FieldPath,
  type Firestore,
  getDoc,
  getDocFromCache,
  runTransaction,
  type Transaction,
  writeBatch,
} from 'firebase/firestore'
import { fieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { awaitWrite, WriteTimeoutError } from '#/core/firebase/awaitWrite'
import type { StoredItem } from '#/model/item/Item'
import { recordOrEmpty } from '#/model/storedValues'
import type { ItemDependencies } from '../ItemDependencies'
import { ItemService } from '../load/ItemService'
import { foldedExternalListings } from '../load/ladder/versionLadder'
import { outdatedListings } from '../load/outdatedListings'
import { hasOldUpc } from '../load/steps/ebay'
import { shareWhileRunning } from '../operations/shareWhileRunning'
import {
  applyFieldChanges,
  type FieldChange,
  type ItemMutations,
  toFieldChanges,
  withoutAbsentValues,
} from './fieldChanges'

/** The paths of the documents known to hold nothing outdated, whose writes need no read before them. */
const upToDate = new Set<string>()

const CONFLICT_CODES: unknown[] = ['failed-precondition', 'aborted']
const CONFLICT_TRIES = 20
const CONFLICT_PAUSE_MS = 25

export class ItemNotFoundError extends TralixError {
  constructor() {
    super(errorMessagesDict.errors.itemNotFound)
  }
}

const upgrades = shareWhileRunning<void>()

/** Every named field takes its value; all others keep theirs, at every depth. */
export function itemUpdate(
  dependencies: ItemDependencies,
  { mutations, path }: { mutations: ItemMutations; path: string },
): Promise<void> {
  return writeFields(dependencies, path, toFieldChanges(mutations))
}

/**
 * Several steps are one write, in which each builds on the last.
 * Past the time limit it fails with `WriteTimeoutError`, and the write stays queued.
 */
export async function writeFields(dependencies: ItemDependencies, path: string, ...steps: FieldChange[][]) {
  const updates = steps.map(toUpdate).filter((update) => update !== undefined)
  if (updates.length === 0) return
  await upgradeStoredItem(dependencies, path)
  const batch = writeBatch(dependencies.database)
  for (const update of updates) batch.update(doc(dependencies.database, path), ...update)
  await awaitWrite(batch.commit())
}

/** For changes that depend on what is stored now. Never queued: it needs the network. Gives the changed item. */
export async function changeStoredItem(
  dependencies: ItemDependencies,
  path: string,
  changesFor: ChangesFor,
): Promise<StoredItem> {
  await upgradeStoredItem(dependencies, path)
  return inTransaction(dependencies, path, changesFor)
}

/**
 * An old item climbs the version ladder at every read, which would undo a change written into it, and so would
 * some repairs. So their result is written first, once.
 */
export async function upgradeStoredItem(dependencies: ItemDependencies, path: string): Promise<void> {
  if (upToDate.has(path)) return
  await upgrades(path, async () => {
    const reference = doc(dependencies.database, path)
    const snapshot = await online(getDocFromCache(reference).catch(() => getDoc(reference)))
    const known: StoredItem = snapshot.data() ?? {}
    if (outdatedListings(known, dependencies).length > 0) {
      await inTransaction(dependencies, path, (stored) => upgradeOf(dependencies, stored))
    }
    // A UPC that waits for a category makes the listing outdated once there is one.
    if (!hasOldUpc(recordOrEmpty(known.listings?.ebay?.marketplaceSpecifics))) upToDate.add(path)
  })
}

async function upgradeOf(dependencies: ItemDependencies, stored: StoredItem): Promise<FieldChange[]> {
  const outdated = outdatedListings(stored, dependencies)
  if (outdated.length === 0) return []
  const { version, listings, saleRecord } = await ItemService(dependencies).afterLoad(stored)
  return [
    [['version'], version],
    ...outdated.map((id): FieldChange => [['listings', id], listings[id]]),
    // The ladder renames the place of a legacy sale.
    [['saleRecord'], stored.saleRecord ? saleRecord : undefined],
    ...foldedExternalListings(stored).map((key): FieldChange => [['externalListings', key], deleteField()]),
  ]
}

type ChangesFor = (stored: StoredItem) => FieldChange[] | Promise<FieldChange[]>

type Outcome = { changed: StoredItem } | { error: unknown }

interface SharedTransaction {
  steps: ChangesFor[]
  /** For each step, the item as it left it, or what it threw. */
  outcomes: Promise<Outcome[]>
}

/** By path: the transaction that has not yet read its document, which further steps may join. */
const stillReading = new Map<string, SharedTransaction>()

/**
 * Changes that come together, as the claims of all listings after a sale, share one transaction.
 * Each in its own, they would push each other out.
 */
export async function inTransaction({ database }: ItemDependencies, path: string, changesFor: ChangesFor) {
  const { steps, outcomes } = stillReading.get(path) ?? startTransaction(database, path)
  const index = steps.push(changesFor) - 1
  const outcome = (await outcomes)[index] as Outcome
  if ('error' in outcome) throw outcome.error
  return outcome.changed
}

function startTransaction(database: Firestore, path: string): SharedTransaction {
  const reference = doc(database, path)
  const steps: ChangesFor[] = []
  const close = () => stillReading.get(path)?.steps === steps && stillReading.delete(path)

  async function change(transaction: Transaction) {
    let stored = (await transaction.get(reference).finally(close)).data() as StoredItem | undefined
    if (!stored) throw new ItemNotFoundError()
    const outcomes: Outcome[] = []
    for (const changesFor of steps) {
      try {
        const changes = await changesFor(stored)
        const changed: StoredItem = applyFieldChanges(stored, changes)
        const update = toUpdate(changes)
        if (update) transaction.update(reference, ...update)
        stored = changed
        outcomes.push({ changed })
      } catch (error) {
        outcomes.push({ error })
      }
    }
    return outcomes
  }

  const shared = { steps, outcomes: untilNoConflict(database, change).finally(close) }
  stillReading.set(path, shared)
  return shared
}

/**
 * The client's own retries wait for seconds, give up after five, and go on after the caller was told of a failure.
 * So only a write that came between is retried, here and at once.
 */
async function untilNoConflict<Result>(
  database: Firestore,
  change: (transaction: Transaction) => Promise<Result>,
): Promise<Result> {
  for (let tries = 1; ; tries++) {
    try {
      return await online(awaitWrite(runTransaction(database, change, { maxAttempts: 1 })))
    } catch (error) {
      if (tries === CONFLICT_TRIES || !CONFLICT_CODES.includes(fieldOf(error, 'code'))) throw error
      await delay(Math.random() * tries * CONFLICT_PAUSE_MS)
    }
  }
}

/** Words the failure of work that the missing network has ended, not queued. */
export async function online<Result>(work: Promise<Result>): Promise<Result> {
  try {
    return await work
  } catch (error) {
    const isOffline = error instanceof WriteTimeoutError || fieldOf(error, 'code') === 'unavailable'
    throw isOffline
      ? TralixError.fromError(error, errorMessagesDict.networkError, { allowRetry: true })
      : error
  }
}

function toUpdate(changes: FieldChange[]): [FieldPath, unknown, ...unknown[]] | undefined {
  const [first, ...others] = changes
    .filter(([, value]) => value !== undefined)
    .map(([path, value]): [FieldPath, unknown] => [new FieldPath(...path), withoutAbsentValues(value)])
  return first && [...first, ...others.flat()]
}
