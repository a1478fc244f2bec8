import { CommonActions } from '@react-navigation/native'
import { merge } from 'es-toolkit'
import { httpsCallable } from 'firebase/functions'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { getLocalUserId } from '#/core/session/localSession'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'
import type { ItemMutations } from '../document/fieldChanges'
import type { ItemDependencies } from '../ItemDependencies'
import { shareWhileRunning } from './shareWhileRunning'
import { track } from './track'

type Answer = { payload?: { succeeded?: boolean; id: string; message?: string } }

const creating = shareWhileRunning<Item>()

/** A new item is the initial values with the seller's entries over them. */
export function createItem(
  dependencies: ItemDependencies,
  entries: ItemMutations,
  skipNavigate?: boolean,
): Promise<Item> {
  return creating(JSON.stringify(entries), async () => {
    dependencies.actions.creatingStart()
    const item = await requestCreation(dependencies, entries)
    track(dependencies, 'Item Created', { item_id: item.itemID })
    dependencies.actions.createEnds()
    if (!skipNavigate) openCreatedItem(dependencies, item)
    return item
  })
}

async function requestCreation({ actions, logger, functions }: ItemDependencies, entries: ItemMutations) {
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
    const { payload } = (await callItems({ type: 'createItem', payload: { item } })).data
    if (!payload?.succeeded) throw new TralixError(payload?.message || errorMessagesDict.save)
    logger.debug('Item has been created', { itemID: payload.id })
    return { ...item, itemID: payload.id }
  } catch (error) {
    const failure = new TralixError(handleException(error, undefined, logger).message)
    actions.onError({ status: 'new', error: error instanceof TralixError ? error : failure })
    throw failure
  }
}

function openCreatedItem({ navigation, flags }: ItemDependencies, { itemID, generalDetails }: Item) {
  const params = { itemID, title: generalDetails.title, refreshInventory: true }
  if (!flags.itemActionsEnabled) return navigation.navigate('Item', params)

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
