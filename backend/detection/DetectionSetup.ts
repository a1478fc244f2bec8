import type { SaleDetectionSwitches } from '#/model/saleDetection'
import type { Backend } from '../Backend'
import type { Seller } from '../Seller'
import type { SiteListing } from '../sites/frame/SiteListings'

export interface Purchase {
  /** The listing as the purchase left it, with the price that was paid. */
  bought: SiteListing
  /** In milliseconds. */
  date: number
}

interface UnseenPurchase extends Purchase {
  /** The units of the item that the seller had recorded as sold there by then. */
  recordedBefore?: string[]
}

interface DetectionSetup {
  switches?: SaleDetectionSwitches
  isComputerOn?: boolean
  /** Made while the computer was off, which finds them when it is on again. */
  unseenPurchases?: UnseenPurchase[]
  lastRun?: number
}

const setups = (backend: Backend) => backend.records<DetectionSetup>('saleDetection')

export const setupOf = (backend: Backend, { uid }: Seller): DetectionSetup => setups(backend).get(uid) ?? {}

export function changeSetup(backend: Backend, seller: Seller, change: DetectionSetup): void {
  setups(backend).set(seller.uid, { ...setupOf(backend, seller), ...change })
}

export function sellersWhose(backend: Backend, holds: (setup: DetectionSetup) => unknown): Seller[] {
  return setups(backend)
    .ofAllSellers()
    .flatMap(({ uid, value }) => (holds(value) ? (backend.accounts.get(uid) ?? []) : []))
}
