import { copyItem, items } from '../../items/itemFunctions'
import type { CallableFunction } from './CallableFunction'

/** By the name under which the app calls them. Each is served in both regions, to signed-in sellers. */
export const callableFunctions: Record<string, CallableFunction> = { items, copyItem }
