import { type CategorySpecificsOptions, isRequired } from './categorySpecifics'

export const tradingCardCategories: readonly string[] = ['183050', '183454', '261328']

export const TRADING_CARD_GRADED_CONDITION = 2750
export const TRADING_CARD_UNGRADED_CONDITION = 4000

/** The category specifics that eBay requires of a card in each of the two conditions. */
export const tradingCardGradedFields: readonly string[] = ['Professional Grader', 'Grade']
export const tradingCardUngradedFields: readonly string[] = ['Card Condition']

export const tradingCardFieldNames = [...tradingCardGradedFields, ...tradingCardUngradedFields]

/** Where a field stands on the form while it is required. */
export const tradingCardFieldsOrderMap: Readonly<Record<string, number>> = {
  'Professional Grader': 2,
  Grade: 3,
  'Card Condition': 2,
}

const FIELDS_BY_CONDITION = new Map([
  [TRADING_CARD_GRADED_CONDITION, tradingCardGradedFields],
  [TRADING_CARD_UNGRADED_CONDITION, tradingCardUngradedFields],
])

export const checkIsEbayTradingCardActive = (card: { categoryId: string; conditionId: string }) =>
  tradingCardCategories.includes(card.categoryId) && FIELDS_BY_CONDITION.has(Number(card.conditionId))

/** A card's fields, grouped anew: of the grading fields, those of its condition are required. */
export function getTradingCardsState({ required, optional }: CategorySpecificsOptions, conditionId: string) {
  const demanded = FIELDS_BY_CONDITION.get(Number(conditionId)) ?? []
  const groups: CategorySpecificsOptions = { required: {}, optional: {} }

  for (const [key, field] of Object.entries({ ...optional, ...required })) {
    const isGrading = tradingCardFieldNames.includes(key)
    if (isGrading ? demanded.includes(key) : isRequired(field)) {
      const order = isGrading ? tradingCardFieldsOrderMap[key] : 1
      groups.required[key] = { ...field, rules: { ...field.rules, minValues: 1 }, order }
    } else {
      groups.optional[key] = { ...field, rules: { ...field.rules, minValues: 0 } }
    }
  }
  return groups
}
