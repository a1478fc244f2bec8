import { isSupportedMarketplace } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
import { searchBrandService } from '#/marketplaces/shared/searchBrandService'
import type { Item, StoredItem } from '#/model/item/Item'
import type {
  MarkAsSoldFormType,
  MarkAsSoldFormValues,
  MarkAsSoldValues,
} from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { applyFieldChanges } from '../document/fieldChanges'
import { getItemPath } from '../document/getItemPath'
import { changeStoredItem } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import { ItemService } from '../load/ItemService'
import { completenessOf } from '../operations/completeness'
import { shareWhileRunning } from '../operations/shareWhileRunning'
import { track } from '../operations/track'
import { modificationDates, whileSaving } from '../operations/whileSaving'
import { composeSale } from './composeSale'
import { type SaleEntry, saleChanges } from './saleChanges'
import { getSaleEvent, putSaleRecord } from './saleRequests'

interface MarkAsSoldArgs {
  item: Item
  /** As it was when the form opened, where `item` has followed it since. */
  itemAtStart?: Item
  /** A marketplace or another place of sale. */
  marketplaceID: string
  formValues: MarkAsSoldFormValues
  /** Absent for a new sale. */
  saleToEdit?: SaleRecord
  /** By it a new sale that is sent again is the same one, even if its entries were mended in between. */
  newSaleID: string
  source?: string
  formType?: MarkAsSoldFormType
}

/** These take only brands of their own list. */
const BRAND_LIST_MARKETPLACES = ['mercari', 'depop', 'kidizen', 'grailed']

/** Here the brand belongs to the listing's draft, and changes with it alone. */
const DRAFT_BRAND_MARKETPLACES = ['vestiaire']

const recording = shareWhileRunning<Item>()

/** Records a new sale or corrects one. Gives the item as it is stored afterwards. */
export function markAsSold(dependencies: ItemDependencies, args: MarkAsSoldArgs): Promise<Item> {
  const id = args.saleToEdit?.id || args.newSaleID
  return recording(`${getItemPath(args.item)}/${id}`, async () =>
    // The screens go on to delist or relist it, which a document as stored may be too bare for.
    ItemService(dependencies).afterLoad(await recordSale(dependencies, args, id)),
  )
}

async function recordSale(
  dependencies: ItemDependencies,
  args: MarkAsSoldArgs,
  id: string,
): Promise<StoredItem> {
  const { item, itemAtStart = item, marketplaceID, saleToEdit, formType } = args
  const entered = args.formValues.markAsSold
  const form = await fetchMarketplaceBrand(dependencies, entered)
  const sale = composeSale(entered, item, { ...saleToEdit, id })
  const trackSale = (event: string) => trackMarkAsSold(dependencies, event, args, sale)

  if (saleToEdit?.source === 'saleEvent' && saleToEdit.event_id) {
    const { saleEvent } = await getSaleEvent(dependencies, saleToEdit.event_id)
    if (saleEvent?.state === 'INITIAL') trackSale('Sale Details Added')
    await putSaleRecord(dependencies, { itemId: item.itemID, sale, form: entered })
  }

  const stored = await whileSaving(dependencies, item, (path) =>
    changeStoredItem(dependencies, path, (current) => {
      const changes = saleChanges(current, { item, itemAtStart, marketplaceID, form, sale, saleToEdit })
      return [
        ...changes,
        [['status'], completenessOf(applyFieldChanges(current, changes))],
        ...modificationDates(isSupportedMarketplace(marketplaceID) ? marketplaceID : undefined),
      ]
    }),
  )

  if (!saleToEdit?.id) trackSale('Listing Marked as Sold')
  else if (formType === 'sale_detection') trackSale('Sale Details Added')
  return stored
}

async function fetchMarketplaceBrand(
  dependencies: ItemDependencies,
  form: MarkAsSoldValues,
): Promise<SaleEntry['form']> {
  const { brand } = form
  const marketplaceID = form.saleRecord.marketplace
  if (!brand || DRAFT_BRAND_MARKETPLACES.includes(marketplaceID)) return form
  if (!BRAND_LIST_MARKETPLACES.includes(marketplaceID)) return { ...form, marketplaceBrand: brand }

  const [found] = await searchBrandService(dependencies, { marketplaceID, search: brand, matchValue: true })
  return found ? { ...form, brand: found.label, marketplaceBrand: found.value } : form
}

function trackMarkAsSold(
  dependencies: ItemDependencies,
  event: string,
  { item, marketplaceID, source }: MarkAsSoldArgs,
  sale: SaleRecord,
) {
  track(dependencies, event, {
    item_id: item.itemID,
    category_path: item.generalDetails.categoryV2?.displayPath?.join('>'),
    sold_marketplace_id: marketplaceID,
    brand: item.generalDetails.brand,
    price_sold: sale.price_sold,
    marketplace_fees: sale.marketplace_fees,
    date_listed: sale.date_listed,
    date_sold: sale.date_sold,
    quantity: sale.quantity,
    cost_of_item: sale.product_cost,
    shipping_expensive: sale.shipping_cost,
    source,
  })
}
