import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { noopHandler } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { facebookSession } from './facebookSession'

export const Facebook = defineCookieHandler({
  ...facebookSession,
  isBuilt: false,
  operations: () => ({
    connect: noopHandler,
    getCategorySpecifics: noopHandler,
    // The listing stays live on Facebook, and the seller has to hear that.
    delist: () => Promise.reject(new TralixError(errorMessagesDict.delist.error)),
  }),
})
