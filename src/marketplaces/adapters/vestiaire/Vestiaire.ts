import { notImplemented } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { vestiaireSession } from './vestiaireSession'

export const Vestiaire = defineCookieHandler({
  ...vestiaireSession,
  isBuilt: false,
  operations: () => ({ getCategorySpecifics: notImplemented('Vestiaire getCategorySpecifics') }),
})
