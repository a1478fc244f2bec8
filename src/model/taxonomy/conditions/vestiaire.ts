/*
 * Vestiaire's five conditions and the look-up tables derived from them.
 */
import { conditionLookUps } from './conditionLookUps'

export const conditionOptions = [
  { value: '10', tralixId: 't_newWithTagsBox', label: 'Never worn, with tag' },
  { value: '9', tralixId: 't_newWithOutTags', label: 'Never worn' },
  { value: '3', tralixId: 't_preowned', label: 'Very good condition' },
  { value: '4', tralixId: 't_newWithDefects', label: 'Good condition' },
  { value: '5', tralixId: 't_poor', label: 'Fair condition' },
] as const

/**
 * The label map goes by row, not by value: '0' gives 'Never worn, with tag', whose value is '10'.
 * Moving a row therefore changes its keys.
 */
export const {
  optionByValue: vestiaireConditionToTralixMap,
  idByValue: vestiaireConditionToTralixIdMap,
  optionById: tralixConditionToVestiaireMap,
  valueById: tralixConditionToVestiaireIdMap,
  labelByPosition: vestiaireConditionLabelMap,
} = conditionLookUps(conditionOptions, ({ value }) => value)
