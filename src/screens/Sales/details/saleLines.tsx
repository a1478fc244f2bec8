/*
 * Holds the building blocks of the sale cards: a labelled line, a divider, the costs of one sale,
 * the sums over several, and the profit. CostsSection and MQSaleSummary are both made of Line and
 * print amounts through useMoney, so either can fill the same place on a card.
 */
import type { ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { useMoney } from '#/core/session/useMoney'
import type { ItemSelectors } from '#/item/store/itemSelectors'
import type { SaleRecord } from '#/model/item/SaleRecord'

export const Divider = () => <Container height={1} backgroundColor={colors.grayLightPlus1} />

interface LineProps {
  label: string
  value?: string | number | null
  /** At the line's end. */
  children?: ReactNode
}

export function Line({ label, value, children }: LineProps) {
  // The label takes half of the width and the value fills the rest, which pushes the children to
  // the end. The label is also part of the test id, as in "Price-value", so rewording one changes
  // the id.
  return (
    <Container horizontal>
      <Txt bold width="50%" paddingR="x2">
        {label}
      </Txt>
      <Txt fill tabular testID={`${label}-value`}>
        {value}
      </Txt>
      {children}
    </Container>
  )
}

export function CostsSection({ saleRecord }: { saleRecord: SaleRecord }) {
  const money = useMoney()
  // The default is for a missing quantity only; a stored 0 is printed as 0.
  const { quantity = 1 } = saleRecord
  return (
    <>
      <Line label="Quantity" value={quantity} />
      <Line label="Price" value={money(saleRecord.price_sold)} />
      <Line label="Marketplace Fees" value={money(saleRecord.marketplace_fees)} />
      <Line label="Cost of Goods" value={money(saleRecord.product_cost)} />
      <Line label="Shipping Expenses" value={money(saleRecord.shipping_cost)} />
    </>
  )
}

/**
 * The type is derived from the selector, so a field renamed there becomes a type error here.
 */
export function MQSaleSummary({ summary }: { summary: ReturnType<ItemSelectors['saleSummary']> }) {
  const money = useMoney()
  return (
    <>
      <Line label="Quantity Sold" value={summary.quantity_sold} />
      <Line label="Total Incoming" value={money(summary.total_incoming)} />
      <Line label="Marketplace Fees" value={money(summary.marketplace_fees)} />
      <Line label="Cost of Goods" value={money(summary.cost_of_goods)} />
      <Line label="Shipping Expenses" value={money(summary.shipping_expenses)} />
    </>
  )
}

/**
 * "total" changes the caption and the test id, not the amount, which the caller has to reckon. The
 * colour is the same for a loss.
 */
export function ProfitSection({ profit, total }: { profit: number; total?: boolean }) {
  const money = useMoney()
  const color = colors.tralixSuccess2
  return (
    <Container horizontal alignItems="center" justifyContent="space-between" gap="x2">
      <Txt.Caption color={color}>{total ? 'TOTAL PROFIT' : 'PROFIT'}</Txt.Caption>
      <Txt.Title tabular color={color} testID={total ? 'total-profit' : 'sale-profit'}>
        {money(profit)}
      </Txt.Title>
    </Container>
  )
}
