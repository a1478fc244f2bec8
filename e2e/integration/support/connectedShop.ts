/*
 * Prepares one seller with accounts on three local sites, puts the connections into the app's
 * connection state, and adds dresses whose listings can be followed across the sites. The accounts
 * are logged in to before the state is filled, because the records need the users and cookies that
 * come from there. What is on sale is asked of the sites themselves, so the app's own records are
 * not relied on for it.
 */
import { mapValues } from 'es-toolkit'
import { localAddress } from '#/core/settings/localAddress'
import type { ListingConnection } from '#/item/listing/listingRules'
import { connectionState } from '#/marketplaces/connections/store/connectionState'
import type { Item } from '#/model/item/Item'
import { randomId } from '../../../backend/randomId'
import { controls } from '../../support/controls'
import { siteAccount } from '../../support/siteAccount'
import { itemBench } from './itemBench'

export const SITES = ['poshmark', 'mercari', 'ebay'] as const

export type Site = (typeof SITES)[number]

/**
 * The sites are asked at the same time, and one failure fails the whole.
 */
const bySite = async <Value>(valueAt: (site: Site) => Promise<Value>) =>
  Object.fromEntries(await Promise.all(SITES.map(async (site) => [site, await valueAt(site)]))) as Record<
    Site,
    Value
  >

export type Shop = Awaited<ReturnType<typeof connectedShop>>

/** A seller who is connected to the local sites, and has copies of the demo dress to list there. */
export async function connectedShop() {
  const bench = await itemBench()
  const username = await controls.addDemoShop(bench.seller)
  const accountAt = (site: Site) => siteAccount(localAddress('sites'), site, username)
  const dress = await bench.stored({ itemID: 'demo_dress' })

  const connections = await bySite(async (marketplaceID): Promise<ListingConnection> => {
    const { cookies } = await accountAt(marketplaceID).logIn()
    const account = await bench.dependencies.handlers[marketplaceID].getUser({
      cookies,
      userAgent: 'Phone/1.0',
      countryCode: 'US',
    })
    return { ...account, marketplaceID, status: 'connected', cookies }
  })
  // Empty records stay empty, and a marketplace outside SITES gets nothing added, since spreading
  // undefined has no effect.
  connectionState.setState(({ marketplaces }) => ({
    marketplaces: mapValues(
      marketplaces,
      (record, id) => record && { ...record, ...connections[id as Site] },
    ),
  }))

  const liveAnywhere = () =>
    bySite(async (site) =>
      (await accountAt(site).listings()).filter(({ status }) => status === 'live').map(({ id }) => id),
    )

  async function addDress(units: number) {
    // A deep copy, because the loop below writes into nested objects that a spread would share
    // with the other dresses.
    const item: Item = { ...structuredClone(dress), itemID: randomId() }
    for (const values of [
      item.generalDetails,
      item.listings.ebay.overrides,
      item.listings.poshmark.overrides,
    ]) {
      values.quantity = String(units)
    }
    await controls.setDocument(bench.seller, bench.pathOf(item.itemID), item)
    // What was on sale before this dress. The accounts already hold other listings, and whatever
    // goes live from here on counts as this item's, so add a dress before listing it, and list
    // nothing else while `live` is in use.
    const ofOthers = Object.values(await liveAnywhere()).flat()
    return {
      itemID: item.itemID,
      /** The identifiers of its listings that a buyer can see. */
      live: async () => mapValues(await liveAnywhere(), (ids) => ids.filter((id) => !ofOthers.includes(id))),
    }
  }

  return { bench, connections, accountAt, addDress }
}
