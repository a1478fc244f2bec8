/*
 * Kidizen's six conditions and the look-up tables derived from them.
 */
import { conditionLookUps } from './conditionLookUps'

/**
 * '3' and '4' both read back as `t_preowned`, but the later row wins on the way out, so
 * `t_preowned` is sent as '4'. Swapping the two would send '3'.
 */
export const kidizenConditions = [
  { label: 'New with tag', tralixId: 't_newWithTagsBox', marketplaceId: '0' },
  { label: 'New without tag', tralixId: 't_newWithOutTags', marketplaceId: '1' },
  { label: 'Excellent used condition', tralixId: 't_newWithDefects', marketplaceId: '2' },
  { label: 'Very good used condition', tralixId: 't_preowned', marketplaceId: '3' },
  { label: 'Good used condition', tralixId: 't_preowned', marketplaceId: '4' },
  { label: 'Play condition', tralixId: 't_poor', marketplaceId: '5' },
] as const

export const {
  optionByValue: kidizenConditionToTralixMap,
  idByValue: kidizenConditionToTralixIdMap,
  optionById: tralixConditionToKidizenMap,
  valueById: tralixConditionToKidizenIdMap,
  labelByPosition: kidizenConditionLabelMap,
} = conditionLookUps(kidizenConditions, ({ marketplaceId }) => marketplaceId)
