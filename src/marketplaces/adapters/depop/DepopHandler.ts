import { notImplemented } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { depopSession } from './depopSession'

export const DepopHandler = defineCookieHandler({
  ...depopSession,
  isBuilt: false,
  operations: () => ({
    getCategorySpecifics: notImplemented('Depop getCategorySpecifics'),
    getMarkAsListedData: notImplemented('Depop getMarkAsListedData'),
  }),
})
