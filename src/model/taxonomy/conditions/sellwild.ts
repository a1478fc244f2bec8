/*
 * Sellwild's five conditions, whose values fall from '5' for the best to '1' for the worst, and
 * the look-up tables derived from them.
 */
import { conditionLookUps } from './conditionLookUps'

export const sellwildConditionOptions = [
  { label: 'Brand New', value: '5', tralixId: 't_newWithTagsBox' },
  { label: 'Almost New', value: '4', tralixId: 't_newWithOutTags' },
  { label: 'Gently Used', value: '3', tralixId: 't_newWithDefects' },
  { label: 'Used', value: '2', tralixId: 't_preowned' },
  { label: 'Broken', value: '1', tralixId: 't_poor' },
] as const

/**
 * `labelByPosition` is left out here, unlike for Facebook, Kidizen and Vestiaire.
 */
export const {
  optionByValue: sellwildConditionToTralixMap,
  idByValue: sellwildConditionToTralixIdMap,
  optionById: tralixConditionToSellwildMap,
  valueById: tralixConditionToSellwildIdMap,
} = conditionLookUps(sellwildConditionOptions, ({ value }) => value)
