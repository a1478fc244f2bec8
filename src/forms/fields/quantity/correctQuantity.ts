import { asText } from '#/core/text/asText'
import { isAboveStock } from '#/model/selectors/quantities'

interface Situation {
  isGeneralForm: boolean
  allowMultiQuantity?: boolean
  generalQuantity: string
}

/** The quantity that a field should hold in place of the one it does; absent when that one may stay. */
export function correctQuantity(value: unknown, situation: Situation): string | undefined {
  const { isGeneralForm, allowMultiQuantity, generalQuantity } = situation
  if (!isGeneralForm && asText(value) === generalQuantity) return undefined
  if (!value && (allowMultiQuantity || isGeneralForm)) return '1'
  if (!allowMultiQuantity) return [0, 1].includes(Number(value)) ? undefined : '1'
  // While the seller types another general quantity, it is empty for a moment.
  return !isGeneralForm && isAboveStock(value, generalQuantity) ? generalQuantity : undefined
}
