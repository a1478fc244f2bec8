/*
 * Maps each condition to its Whatnot slugs, and each slug back to its condition.
 */
import { CONDITION_IDS, type ConditionId } from './conditionIds'

/** Whatnot's slugs differ from category to category, so several stand for each condition. */
export const tralixConditionToWhatnotMap: Readonly<Record<ConditionId, readonly string[]>> = {
  t_newWithTagsBox: ['new-with-tags', 'new', 'uncirculated', 'brand-new', 'new-with-box'],
  t_newWithOutTags: ['new-without-tags', 'open-box', 'new-without-box'],
  t_newWithDefects: ['new-with-defects'],
  t_preowned_excellent: ['mint', 'mint-state', 'mint-m-', 'pre-owned---excellent', 'raw-excellent'],
  t_preowned: [
    'fine',
    'pre-owned---good',
    'used',
    'raw-very-good',
    'good-g-',
    'used-and-fully-functioning',
    'very-good',
    'light-played',
  ],
  t_preowned_fair: ['pre-owned---fair', 'fair', 'fair-f-', 'heavily-played', 'good-fair'],
  t_poor: [
    'damaged',
    'for-parts--not-fully-functioning--or-untested',
    'pre-owned---damaged',
    'poor',
    'poor-p-',
    'raw-poor',
  ],
}

/**
 * Each slug becomes a key of its own, so 'mint' and 'raw-excellent' both give
 * `t_preowned_excellent`. A slug must stand under one condition only: if repeated, the later entry
 * would win, and as `CONDITION_IDS` runs from best to worst, that is the worse condition.
 */
export const whatnotConditionToTralixMap: Readonly<Partial<Record<string, ConditionId>>> = Object.fromEntries(
  CONDITION_IDS.flatMap((id) => tralixConditionToWhatnotMap[id].map((slug) => [slug, id])),
)
