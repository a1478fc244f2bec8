/** "app" goes back on the navigation that holds the tab; "pop" stays within the item's screens. */
export type BackMove = 'app' | 'pop' | 'inventory' | 'welcome'

export interface BackSituation {
  isNewItem: boolean
  /** With item actions the overview is a saved item's first screen; without, the general form is. */
  hasItemActions: boolean
  fromWelcome?: boolean
  fromAISuggestions?: boolean
  refreshInventory?: boolean
}

export function backFromItemForm(situation: BackSituation): BackMove {
  const { isNewItem, hasItemActions, fromWelcome, fromAISuggestions, refreshInventory } = situation
  if (fromWelcome) return 'welcome'
  if (isNewItem && !fromAISuggestions) return 'app'
  if (refreshInventory && (!hasItemActions || fromAISuggestions)) return 'inventory'
  return hasItemActions ? 'pop' : 'app'
}

export function backFromMktSelector({
  isNewItem,
  hasItemActions,
  refreshInventory,
}: BackSituation): BackMove {
  if (!hasItemActions || isNewItem) return 'pop'
  return refreshInventory ? 'inventory' : 'app'
}
