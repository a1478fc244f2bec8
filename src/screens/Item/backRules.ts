/** "app" goes back on the navigation that holds the tab; "pop" stays within the item's screens. */
export type BackMove = 'app' | 'pop' | 'inventory' | 'welcome' | 'detectedSales'

export interface BackSituation {
  isNewItem: boolean
  /** With item actions the overview is a saved item's first screen; without, the general form is. */
  hasItemActions: boolean
  fromWelcome?: boolean
  fromAISuggestions?: boolean
  fromSaleDetection?: boolean
  refreshInventory?: boolean
}

export function backFromItemForm(situation: BackSituation): BackMove {
  const { isNewItem, hasItemActions, fromWelcome, fromAISuggestions, refreshInventory } = situation
  if (fromWelcome) return 'welcome'
  if (isNewItem && !fromAISuggestions) return 'app'
  if (refreshInventory && (!hasItemActions || fromAISuggestions)) return 'inventory'
  if (situation.fromSaleDetection) return 'detectedSales'
  return hasItemActions ? 'pop' : 'app'
}

export function backFromMktSelector({
  isNewItem,
  hasItemActions,
  fromSaleDetection,
  refreshInventory,
}: BackSituation): BackMove {
  if (!hasItemActions || isNewItem) return 'pop'
  if (fromSaleDetection) return 'detectedSales'
  return refreshInventory ? 'inventory' : 'app'
}
