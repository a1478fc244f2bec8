/*
 * Vinted's conditions with their texts, the look-up tables derived from them, and a separate map
 * of their display order. Values are numbers here, where the other marketplaces use text, and that
 * carries through to `conditionMapper`.
 */
import { conditionLookUps } from './conditionLookUps'

/**
 * `value` does not rank the conditions, since 6 is the best and 1 comes next; `order` does. The
 * same orders stand again in `conditionsOrderMap`, so a change to one needs the same change in the
 * other. Only the row with value 2 is marked as the default.
 */
export const conditions = [
  {
    value: 6,
    label: 'New with tags',
    description: 'A brand-new, unused item with tags attached or in the original packaging.',
    explanation: 'A brand-new, unused item with tags attached or in the original packaging.',
    explanation_title: 'Brand new and still has the tags?',
    is_default: 0,
    order: 5,
    tralixId: 't_newWithTagsBox',
  },
  {
    value: 1,
    label: 'New without tags',
    description: 'A brand-new, unused item without tags or original packaging.',
    explanation: 'A brand-new, unused item without tags or original packaging.',
    explanation_title: 'No longer got those tags?',
    is_default: 0,
    order: 10,
    tralixId: 't_newWithOutTags',
  },
  {
    value: 2,
    label: 'Very good',
    description: 'A lightly used item that may have slight imperfections, but still looks great.',
    explanation:
      'A lightly used item that may have slight imperfections, but still looks great. Include photos and descriptions of any flaws in your listing.',
    explanation_title: 'L’article a déjà été porté mais n’a pas de défaut apparent ?',
    is_default: 1,
    order: 20,
    tralixId: 't_newWithDefects',
  },
  {
    value: 3,
    label: 'Good',
    description: 'A used item that may show imperfections and signs of wear.',
    explanation:
      'A used item that may show imperfections and signs of wear. Include photos and descriptions of flaws in your listing.',
    explanation_title: 'Worn this a bit and no visible flaws?',
    is_default: 0,
    order: 30,
    tralixId: 't_preowned',
  },
  {
    value: 4,
    label: 'Satisfactory',
    description: 'A frequently used item with imperfections and signs of wear.',
    explanation:
      'A frequently used item with imperfections and signs of wear. Include photos and descriptions of flaws in your listing.',
    explanation_title: 'Found some tiny flaws?',
    is_default: 0,
    order: 40,
    tralixId: 't_poor',
  },
] as const

/**
 * `valueById` keeps the number, so `t_preowned` gives 3 and not '3'; `conditionMapperAsString` is
 * there for callers that need text. The tables keyed by value have text keys, as object keys are,
 * so 3 and '3' find the same entry.
 */
export const {
  optionByValue: vintedConditionToTralixMap,
  idByValue: vintedConditionToTralixIdMap,
  optionById: tralixConditionToVintedMap,
  valueById: tralixConditionToVintedIdMap,
} = conditionLookUps(conditions, ({ value }) => value)

/** Vinted's display order by condition value. It knows a value 7, which we do not offer. */
export const conditionsOrderMap = { 6: 5, 1: 10, 2: 20, 3: 30, 4: 40, 7: 50 } as const
