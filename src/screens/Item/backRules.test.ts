/*
 * Checks where going back leads from the general form and from the overview, with one table of
 * situations run through both rules.
 */
import { type BackMove, type BackSituation, backFromItemForm, backFromMktSelector } from './backRules'

/**
 * A saved item opened from the inventory; rows spread it and add what differs.
 */
const fromCard = { isNewItem: false, refreshInventory: true }

// Columns are the label, the situation, the move from the form and the move from the overview. The
// rows with several flags pin the precedence: for a saved first item, fromWelcome beats
// refreshInventory on the form, while the overview ignores it and gives 'inventory'.
it.each<[string, BackSituation, BackMove, BackMove]>([
  ['a new item', { isNewItem: true, hasItemActions: true, refreshInventory: true }, 'app', 'pop'],
  ['an item from the inventory', { ...fromCard, hasItemActions: true }, 'pop', 'inventory'],
  ['the same without item actions', { ...fromCard, hasItemActions: false }, 'inventory', 'pop'],
  ['an item from elsewhere', { isNewItem: false, hasItemActions: true }, 'pop', 'app'],
  ['the same without item actions', { isNewItem: false, hasItemActions: false }, 'app', 'pop'],
  [
    'an item made by suggestions',
    { ...fromCard, hasItemActions: true, fromAISuggestions: true },
    'inventory',
    'inventory',
  ],
  [
    'a detected sale',
    { isNewItem: false, hasItemActions: true, fromSaleDetection: true },
    'detectedSales',
    'detectedSales',
  ],
  ['a first item', { isNewItem: true, hasItemActions: true, fromWelcome: true }, 'welcome', 'pop'],
  ['a first item, saved', { ...fromCard, hasItemActions: true, fromWelcome: true }, 'welcome', 'inventory'],
])('leads back from the general form and the overview of %s', (_, situation, fromForm, fromOverview) => {
  expect([backFromItemForm(situation), backFromMktSelector(situation)]).toEqual([fromForm, fromOverview])
})
