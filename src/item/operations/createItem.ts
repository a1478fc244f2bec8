/*
 * Sends a new item to the callable `items` function, with an idempotency key that stays with the
 * item store until a creation succeeds or `forgetCreation` drops it. Once a try succeeds, the
 * fields in which earlier tries may have left the document different are written to it. Then the
 * creation is tracked, the store is told, and the item's screen opens unless the caller declines.
 */
import { CommonActions } from '@react-navigation/native'
import { isEqual, merge } from 'es-toolkit'
import get from 'es-toolkit/compat/get'
import { deleteField } from 'firebase/firestore'
import { httpsCallable } from 'firebase/functions'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { getLocalUserId } from '#/core/session/localSession'
import { randomUUID } from '#/core/text/randomUUID'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'
import { type FieldChange, type ItemMutations, toFieldChanges } from '../document/fieldChanges'
import { getItemPath } from '../document/getItemPath'
import { writeFields } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import type { ItemActions } from '../store/itemContexts'
import { shareWhileRunning } from './shareWhileRunning'
import { track } from './track'

type Answer = { payload?: { succeeded?: boolean; id: string; message?: string } }

const creating = shareWhileRunning<Item>()

/** The tries at creating the new item of each item store. One that failed may have made it all the same. */
const creations = new WeakMap<ItemActions, { idempotencyKey: string; tries: ItemMutations[] }>()

/** What is created next is another item, not a further try at the last one. */
export function forgetCreation({ actions }: ItemDependencies): void {
  creations.delete(actions)
}

/** A new item is the initial values with the seller's entries over them. */
export function createItem(
  dependencies: ItemDependencies,
  entries: ItemMutations,
  skipNavigate?: boolean,
): Promise<Item> {
  // Only a running call with equal entries is shared. Changed entries give another key here and
  // start a request of their own, still under the store's idempotency key.
  return creating(JSON.stringify(entries), async () => {
    dependencies.actions.creatingStart()
    const item = await requestCreation(dependencies, entries)
    track(dependencies, 'Item Created', { item_id: item.itemID })
    dependencies.actions.createEnds()
    if (!skipNavigate) openCreatedItem(dependencies, item)
    return item
  })
}

async function requestCreation(dependencies: ItemDependencies, entries: ItemMutations) {
  const { actions, logger, functions } = dependencies
  const { idempotencyKey, tries } = creations.get(actions) ?? { idempotencyKey: randomUUID(), tries: [] }
  // Noted before the request goes out, so that a try whose answer is lost still counts. The local
  // `tries` holds the earlier ones alone and is empty the first time.
  creations.set(actions, { idempotencyKey, tries: [...tries, entries] })

  logger.debug('Creating a new item')
  const now = Date.now()
  const item: Item = {
    ...merge(getInitFormValues(), entries as Partial<Item>),
    userID: getLocalUserId(),
    dateCreated: now,
    dateLastModified: now,
  }

  try {
    logger.debug('Attempt to create a new Item')
    const callItems = httpsCallable<unknown, Answer>(functions, 'items')
    const { payload } = (await callItems({ type: 'createItem', payload: { item, idempotencyKey } })).data
    if (!payload?.succeeded) throw new TralixError(payload?.message || errorMessagesDict.save)
    logger.debug('Item has been created', { itemID: payload.id })
    const created = { ...item, itemID: payload.id }
    // A failure of this write lands in the `catch` with the key and the tries still kept, so the
    // next attempt repeats the key and works out the differences again.
    await writeFields(dependencies, getItemPath(created), ...editsSince(tries, entries, created))
    forgetCreation(dependencies)
    return created
  } catch (error) {
    const failure = new TralixError(handleException(error, undefined, logger).message)
    actions.onError({ status: 'new', error: error instanceof TralixError ? error : failure })
    throw failure
  }
}

/** The back end keeps the first try that reached it, and the seller may have typed on since. */
function editsSince(tries: ItemMutations[], entries: ItemMutations, item: Item): FieldChange[][] {
  // A value may be skipped only if every earlier try had it. After titles "A" and "B", a third try
  // with "B" still writes the title, since the document may hold "A".
  const isStoredEitherWay = ([path]: FieldChange) =>
    tries.every((earlier) => isEqual(get(earlier, path), get(entries, path)))
  const current = toFieldChanges(entries)
  // Fields that an earlier try set and the present entries lack go back to the new item's own
  // value, or are deleted where it has none.
  const takenBack = tries
    .flatMap((earlier) => toFieldChanges(earlier))
    .filter(([path]) => get(entries, path) === undefined)
    .map(([path]): FieldChange => [path, get(item, path) ?? deleteField()])
  return [takenBack, current.filter((change) => !isStoredEitherWay(change))]
}

function openCreatedItem({ navigation, flags }: ItemDependencies, { itemID, generalDetails }: Item) {
  const params = { itemID, title: generalDetails.title, refreshInventory: true }
  if (!flags.itemActionsEnabled) return navigation.navigate('Item', params)

  // Read before the reset below, which replaces these routes.
  const routes: { name: string }[] = navigation.getState()?.routes ?? []
  const fromAISuggestions = routes.some(({ name }) => name === 'AISuggestionMediaSelector')
  const start = fromAISuggestions ? {} : { screen: 'MarketplaceFormSelector' }
  navigation.dispatch(
    CommonActions.reset({
      index: 0,
      routes: [
        { name: 'Item', params: { ...start, ...params, fromAISuggestions } },
        { name: 'Inventory', params: { screen: 'InventoryHome' } },
      ],
    }),
  )
}
