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
