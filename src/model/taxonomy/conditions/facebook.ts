/*
 * Facebook's four conditions and the look-up tables derived from them.
 */
import { conditionLookUps } from './conditionLookUps'

export const facebookConditions = [
  { label: 'New', tralixId: 't_newWithTagsBox', marketplaceId: 'new' },
  { label: 'Used - Like New', tralixId: 't_newWithOutTags', marketplaceId: 'used_like_new' },
  { label: 'Used - Good', tralixId: 't_preowned', marketplaceId: 'used_good' },
  { label: 'Used - Fair', tralixId: 't_poor', marketplaceId: 'used_fair' },
] as const

/**
 * No option stands for `t_newWithDefects`, so both tables keyed by our identifiers lack it, and
 * `conditionMapper` then gives the empty text.
 */
export const {
  optionByValue: facebookConditionToTralixMap,
  idByValue: facebookConditionToTralixIdMap,
  optionById: tralixConditionToFacebookMap,
  valueById: tralixConditionToFacebookIdMap,
  labelByPosition: facebookConditionLabelMap,
} = conditionLookUps(facebookConditions, ({ marketplaceId }) => marketplaceId)
