import { uniq } from 'es-toolkit'
import { type Observable, ReplaySubject } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import type { Item } from '#/model/item/Item'
import type { Listing } from '#/model/item/Listing'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import { isSold, unshownListings } from '#/model/listing/listingState'
import { marketplacesOnSale } from '#/model/listing/marketplacesOnSale'
import { byMarketplace, isMobileMarketplace, type Marketplace } from '#/model/marketplaces/marketplaces'
import { getItemPath } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'
import { delist, unsupportedMarketplace } from './delist'
import { transitionListing } from './transitionListing'

export interface DelistProgress {
  status: 'idle' | 'processing' | 'success' | 'error'
  error: ListingAttemptMessage[] | HandledErrorType | null
  /** That of the connection which the attempt was given. */
  account?: MarketplaceAccount
}

export type DelistAllState = Record<Marketplace, DelistProgress>

export interface DelistAllArgs {
  item: Item
  source?: string
  feature?: string
}

export const initialValue = (): DelistAllState => byMarketplace(() => ({ status: 'idle', error: null }))

/** The seller's text of a marketplace's failure, and of its warnings. */
export const delistErrorText = ({ error }: DelistProgress) =>
  Array.isArray(error)
    ? uniq(error.filter(({ code }, index) => index === 0 || code).map(({ message }) => message)).join(' ') ||
      undefined
    : error?.message

/**
 * Takes down all that may be on sale, side by side. Gives their progress and their end, and never fails.
 * A marketplace where the item may be listed at an unknown address ends in that warning.
 */
export function delistAll(
  dependencies: ItemDependencies,
  { item, source, feature }: DelistAllArgs,
): [progress: Observable<DelistAllState>, completion: Promise<void>] {
  // A screen that subscribes after the end still gets the last state.
  const progress = new ReplaySubject<DelistAllState>(1)
  let state = initialValue()
  progress.next(state)

  const onSale: string[] = marketplacesOnSale(item)

  async function delistFrom(marketplaceID: string, listing: Listing) {
    let account: DelistProgress['account']

    function report(status: DelistProgress['status'], error: DelistProgress['error'] = null) {
      state = { ...state, [marketplaceID]: { status, error, account } }
      progress.next(state)
    }

    /** The status of what has sold does not tell that its page is still up, so the failure must. */
    async function fail(error: NonNullable<DelistProgress['error']>) {
      report('error', error)
      if (!isSold(listing)) return
      const message = delistErrorText({ status: 'error', error }) ?? errorMessagesDict.delist.error
      const event = { type: 'leftUp', seen: listing, message } as const
      await transitionListing(dependencies, { path: getItemPath(item), marketplaceID }, () => event).catch(
        (unsaved) =>
          dependencies.logger.warn('Failed to note a page that is left up', { marketplaceID }, unsaved),
      )
    }

    const warnings = unshownListings(listing, marketplaceID)
    const mayBeOnSale = isSold(listing)
      ? onSale.includes(marketplaceID)
      : listing.listedID || listing.status?.listed
    if (!mayBeOnSale) {
      if (warnings.length > 0) report('error', warnings)
      return
    }

    try {
      if (!isMobileMarketplace(marketplaceID)) throw unsupportedMarketplace(marketplaceID)
      if (!listing.listedID) throw new TralixError(errorMessagesDict.delist.noItemId)

      report('processing')
      const marketplace = await dependencies.connectionOf(marketplaceID)
      if (marketplace?.status !== 'connected')
        throw new TralixError(`Marketplace ${marketplaceID} is not connected`)
      account = marketplace.user
      const failures = await delist(dependencies, { item, marketplaceID, marketplace, source, feature })
      const messages = [...(failures ?? []), ...warnings]
      if (messages.length > 0) await fail(messages)
      else report('success')
    } catch (error) {
      await fail(handleException(error, undefined, dependencies.logger))
    }
  }

  const tasks = Object.entries(item.listings).map(
    ([marketplaceID, listing]) => listing && delistFrom(marketplaceID, listing),
  )

  return [progress.asObservable(), Promise.all(tasks).then(() => progress.complete())]
}
