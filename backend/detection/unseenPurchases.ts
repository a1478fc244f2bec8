import { range } from 'es-toolkit'
import { listingSales } from '#/model/selectors/sales'
import type { Backend } from '../Backend'
import { openItem } from '../items/itemDocuments'
import type { Seller } from '../Seller'
import type { SiteListing } from '../sites/frame/SiteListings'
import { changeSetup, type Purchase, setupOf } from './DetectionSetup'
import { detectSale, findItem } from './detectSale'

/** A name for each unit of the item that the seller has recorded as sold on that site. */
function recordedUnits(backend: Backend, seller: Seller, bought: SiteListing): string[] {
  const itemID = findItem(backend, seller, bought)
  const item = itemID ? openItem(backend, seller, itemID).item : undefined
  return listingSales(item?.listings?.[bought.site])
    .filter(({ event_id }) => !event_id)
    .flatMap(({ id, quantity }) => range(quantity ?? 1).map((unit) => `${id}/${unit}`))
}

export function keepUnseen(backend: Backend, seller: Seller, purchase: Purchase): void {
  const { unseenPurchases = [] } = setupOf(backend, seller)
  const recordedBefore = recordedUnits(backend, seller, purchase.bought)
  changeSetup(backend, seller, { unseenPurchases: [...unseenPurchases, { ...purchase, recordedBefore }] })
}

/** Found late, a purchase may be a sale that the seller has recorded since, whatever day she gave it. */
export function detectUnseen(backend: Backend, seller: Seller): void {
  const { unseenPurchases = [] } = setupOf(backend, seller)
  changeSetup(backend, seller, { unseenPurchases: [] })
  const known: string[] = []
  for (const { recordedBefore = [], ...purchase } of unseenPurchases) {
    const unit = recordedUnits(backend, seller, purchase.bought).find(
      (each) => !recordedBefore.includes(each) && !known.includes(each),
    )
    if (unit) known.push(unit)
    else detectSale(backend, seller, purchase)
  }
}
