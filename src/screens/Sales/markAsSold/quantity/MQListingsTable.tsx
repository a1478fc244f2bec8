/*
 * Draws a table of the status and quantity that each listing will have after the sale. Row lays
 * out the heading and the body alike, so both share the same columns. The rows come ready from the
 * caller, and this code only orders, colours and labels them.
 */
import { sortBy } from 'es-toolkit'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useNotSupportedMarketplaces } from '#/marketplaces/connections/availability'
import type { NewListingQuantity } from '#/model/item/MarkAsSoldFormValues'
import { ITEM_STATUS_LABEL } from '#/model/item/statusLabels'

/**
 * These serve as the header's cells, as the column keys and as the column count, so a new column
 * needs an entry here and a cell in every row.
 */
const HEADINGS = ['MARKETPLACE', 'NEW STATUS', 'NEW QUANTITY']

interface RowProps {
  /**
   * Matched to HEADINGS by position: marketplace, status, quantity. A cell beyond the third would
   * not be shown.
   */
  cells: string[]
  isHeader?: boolean
  color: string
  testID?: string
}

function Row({ cells, isHeader, color, testID }: RowProps) {
  const Cell = isHeader ? Txt.Caption : Txt
  return (
    <Container role="row" horizontal gap="x2" testID={testID}>
      {HEADINGS.map((heading, column) => (
        <Cell
          key={heading}
          role={isHeader ? 'columnheader' : 'cell'}
          fill
          tabular
          color={color}
          align={column === HEADINGS.length - 1 ? 'right' : 'left'}
        >
          {cells[column]}
        </Cell>
      ))}
    </Container>
  )
}

/** What becomes of each listing. Those that the app cannot reach come last, in red. */
export function MQListingsTable({ newListingsQuantity }: { newListingsQuantity: NewListingQuantity[] }) {
  const notSupported: string[] = useNotSupportedMarketplaces()
  // Also the sort key: false sorts before true, and rows with the same answer keep the order they
  // came in.
  const isOutOfReach = (row: NewListingQuantity) => notSupported.includes(row.marketplace)
  // Must stay below the hook above, which has to run on every render.
  if (newListingsQuantity.length === 0) return null

  return (
    <Container role="table" gap="x2" testID="markAsSold-MQTable">
      <Row isHeader cells={HEADINGS} color={colors.blackLightPlus1} />
      {sortBy(newListingsQuantity, [isOutOfReach]).map((row) => (
        <Row
          key={row.marketplace}
          cells={[marketplaceNames(row.marketplace), ITEM_STATUS_LABEL[row.status], String(row.quantity)]}
          color={isOutOfReach(row) ? colors.error : colors.tralixBlack}
          testID={`row-${row.marketplace}-newListing`}
        />
      ))}
    </Container>
  )
}
