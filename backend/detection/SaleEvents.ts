import type { StoredItem } from '#/model/item/Item'
import { itemAllSales } from '#/model/selectors/sales'
import type { Backend } from '../Backend'
import { itemsPath } from '../items/itemDocuments'
import type { Seller } from '../Seller'
import type { SellerRecords } from '../storage/SellerRecords'

interface SaleEvent {
  eventId: string
  itemID: string
  marketplace: string
  /** When it sold, in milliseconds. */
  date: number
}

type EventState = 'INITIAL' | 'DETAILS_ADDED' | 'DISMISSED'

/** The sales that were detected for one seller. */
export class SaleEvents {
  private readonly events: SellerRecords<SaleEvent>
  private readonly states: SellerRecords<EventState>

  constructor(
    private readonly backend: Backend,
    private readonly seller: Seller,
  ) {
    this.events = backend.records('saleEvents')
    this.states = backend.records('saleEventStates')
  }

  add(event: SaleEvent): void {
    this.events.set(this.seller.uid, event, event.eventId)
  }

  setState(eventId: string, state: EventState): void {
    this.states.set(this.seller.uid, state, eventId)
  }

  /** Where the item had no record of the event, the app completes it by writing one of its own. */
  stateOf(eventId: string, item: StoredItem): EventState {
    const isRecordedByHand = itemAllSales(item).some(
      ({ event_id, source }) => event_id === eventId && source !== 'saleEvent',
    )
    return this.states.get(this.seller.uid, eventId) ?? (isRecordedByHand ? 'DETAILS_ADDED' : 'INITIAL')
  }

  /** Those that wait for their details, the oldest first. A deleted item takes its events along. */
  waiting(): { event: SaleEvent; item: StoredItem }[] {
    const documents = this.backend.documents[this.seller.region]
    return this.events
      .list(this.seller.uid)
      .sort((a, b) => a.date - b.date)
      .flatMap((event) => {
        const item = documents.get<StoredItem>(`${itemsPath(this.seller)}/${event.itemID}`)
        return item && this.stateOf(event.eventId, item) === 'INITIAL' ? { event, item } : []
      })
  }
}
