import { defer, switchMap } from 'rxjs'
import type { LaterPart } from '#/core/parts/laterPart'
import { type CookieFacts, defineCookieHandler } from './defineCookieHandler'
import type { CookieHandlerFactory, CookieOperations } from './MarketplaceHandler'

/** A handler whose facts are there from the start, while each operation waits for the adapter's download. */
export function withLaterOperations<Module>(
  facts: CookieFacts,
  part: LaterPart<Module>,
  pick: (module: Module) => CookieHandlerFactory,
): CookieHandlerFactory {
  if (part.loaded) return pick(part.loaded)

  return defineCookieHandler({
    ...facts,
    operations(context) {
      const adapter = async () => pick(await part.load())(context)
      return {
        // Every start checks the sessions: that must neither hold up the first cards nor fail for a download.
        getUser: async (args) => pick(await part.whenLoaded())(context).getUser(args),
        connect: async (args) => (await adapter()).connect(args),
        disconnect: async (args) => (await adapter()).disconnect(args),
        list: async (args) => (await adapter()).list(args),
        delist: async (args) => (await adapter()).delist(args),
        getCategorySpecifics: async (args) => (await adapter()).getCategorySpecifics(args),
        getMarkAsListedData: async (args) => (await adapter()).getMarkAsListedData(args),
        sendOffers: async (args) => (await adapter()).sendOffers(args),
        getEligibleItemsToOffer: (args) =>
          defer(adapter).pipe(switchMap((handler) => handler.getEligibleItemsToOffer(args))),
      } satisfies Omit<CookieOperations, 'hasCapability'>
    },
  })
}
