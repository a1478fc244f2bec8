/*
 * Shows an item's sales for the marketplace in the route: general facts first, then one pressable
 * panel per sale, then the total profit. Item, sales and total come from the surrounding item
 * store, so the route only has to carry the marketplace. Pressing a panel hands its record to the
 * "MarkAsSold" form in edit mode. The lines inside the cards are the shared ones from saleLines.
 */
import { Card } from '#/components/BaseElements/Card'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import { Alert } from '#/components/messages/Alert'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useItemSelectors } from '#/item/store/itemContexts'
import { getValidTime } from '#/model/getValidDate'
import type { Item } from '#/model/item/Item'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { itemAllListings } from '#/model/selectors/listingSources'
import { saleProfit } from '#/model/selectors/profits'
import { printDay } from '../printDay'
import { missingDetails } from './missingDetails'
import { CostsSection, Divider, Line, ProfitSection } from './saleLines'

/** The open item's sales on one marketplace, or for "general" on all. Each leads to its form. */
export function SaleDetails({ route }: ScreenProps<'SaleDetails'>) {
  const { marketplaceID } = route.params
  const { navigate } = useAppNavigation()
  const store = useItemSelectors()
  const item = store.item()
  const sales = store.listingsSales(marketplaceID)
  // Below this line there is at least one sale, so the total never stands alone.
  if (!item || sales.length === 0) return null

  // For "general" the count covers the sales of all marketplaces, and the ID is passed on as it
  // is; MarkAsSoldScreen turns it into no marketplace.
  const edit = (sale: SaleRecord) =>
    navigate('MarkAsSold', {
      marketplaceID,
      editMode: true,
      sale,
      formType: 'edit',
      salesOnCurrentMarketplace: sales.length,
    })

  // A sale without an id is keyed by its position. A single sale shows no profit of its own, as
  // the total follows right below it.
  return (
    <Page safeArea gap="x3" role="group" accessibilityLabel="Sale Details Screen" testID="saleDetails-screen">
      <ListingGeneralInfo item={item} sales={sales} />
      {sales.map((sale, index) => (
        <SalePanel
          key={sale.id ?? index}
          sale={sale}
          hasProfit={sales.length > 1}
          onPress={() => edit(sale)}
        />
      ))}
      <Card>
        <ProfitSection total profit={store.saleSummary(marketplaceID).total_profit} />
      </Card>
    </Page>
  )
}

function ListingGeneralInfo({ item, sales }: { item: Item; sales: SaleRecord[] }) {
  const { brand, categoryV2 } = item.generalDetails
  // Listing dates come from two sources: the given sales, and all listings of the item, even when
  // the sales are of one marketplace. An unusable date becomes an empty array, which flatMap
  // drops. Because of "??", a time of 0 would be kept.
  const listedTimes = [
    ...sales.map((sale) => sale.date_listed),
    ...Object.values(itemAllListings(item)).map((listing) => listing?.dateListed),
  ].flatMap((date) => getValidTime(date) ?? [])

  // The latest listing counts: of the times 1000 and 3000, 3000 is printed. Math.max of no values
  // gives -Infinity, hence the length check, with the item's creation date as the substitute.
  return (
    <Card gap="x2">
      <Line
        label="Date Listed"
        value={printDay(listedTimes.length ? Math.max(...listedTimes) : item.dateCreated)}
      />
      <Line label="Brand" value={brand} />
      <Line label="Category" value={categoryV2?.displayName} />
    </Card>
  )
}

function SalePanel({
  sale,
  hasProfit,
  onPress,
}: {
  sale: SaleRecord
  hasProfit: boolean
  onPress: () => void
}) {
  // The whole card takes the press, and the pencil icon has no handler of its own. A profit that
  // saleProfit cannot give is shown as 0.
  return (
    <ClickableViewComponent accessibilityHint="Edit this sale" testID="edit-saleDetails" onPress={onPress}>
      <Card gap="x2" testID={`sale-${sale.id}`}>
        <MissingDetailsWarning saleRecord={sale} />
        <Line label="Date Sold" value={printDay(sale.date_sold)}>
          <Icon name="edit-3" size={20} color={colors.primary} />
        </Line>
        <Line label="Marketplace" value={marketplaceNames(sale.marketplace)} />
        <CostsSection saleRecord={sale} />
        {hasProfit && (
          <>
            <Divider />
            <ProfitSection profit={saleProfit(sale) ?? 0} />
          </>
        )}
      </Card>
    </ClickableViewComponent>
  )
}

function MissingDetailsWarning({ saleRecord }: { saleRecord: SaleRecord }) {
  // The labels can serve as keys because missingDetails gives each of them once at most.
  const labels = missingDetails(saleRecord)
  if (labels.length === 0) return null

  return (
    <Alert warning title="Missing Sale Details:" testID="sale-missingDetails-warning">
      {labels.map((label) => (
        <Txt key={label} color={colors.yellowDark}>{`• ${label}`}</Txt>
      ))}
    </Alert>
  )
}
