import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { poshmarkSession } from './poshmarkSession'

export const PoshmarkHandler = defineCookieHandler({
  ...poshmarkSession,
  isBuilt: false,
})
