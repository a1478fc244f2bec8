import type { ChartDetail } from '#/components/Popup/PopupViewProps'
import { useMoney } from '#/core/session/useMoney'
import { marketplaceNames } from '#/core/text/marketplaceNames'

/** A row of figures in words: as the sheet shows it, and as the name of the point, slice or bar. */
export function useDetailWords() {
  const money = useMoney()
  return ({ key, verbatim, value, type, secondaryValue }: ChartDetail) => {
    const amount = type === 'price' ? money(value) : value.toFixed(Number.isInteger(value) ? 0 : 2)
    return {
      name: verbatim ? key : marketplaceNames(key),
      figures: secondaryValue ? `${amount} - ${secondaryValue}` : amount,
    }
  }
}
