/*
 * Translates our conditions to marketplace values and back, through two tables that are kept apart
 * on purpose. Some marketplaces have their cells written out here; the others bring look-up tables
 * from their own modules, which `listedCells` merges into each row. A round trip can change the
 * condition: `t_poor` goes to eBay as '3000', and '3000' comes back as `t_preowned`. The mappers
 * read both tables and turn a missing cell into the empty text.
 */
import type { ConditionId } from './conditionIds'
import { facebookConditionToTralixIdMap, tralixConditionToFacebookIdMap } from './facebook'
import { kidizenConditionToTralixIdMap, tralixConditionToKidizenIdMap } from './kidizen'
import { sellwildConditionToTralixIdMap, tralixConditionToSellwildIdMap } from './sellwild'
import { tralixConditionToVestiaireIdMap, vestiaireConditionToTralixIdMap } from './vestiaire'
import { tralixConditionToVintedIdMap, vintedConditionToTralixIdMap } from './vinted'
import { tralixConditionToWhatnotMap, whatnotConditionToTralixMap } from './whatnot'

/** The cells of the marketplaces that have a list of their own. These know one grade of pre-owned only. */
function listedCells(id: ConditionId) {
  // Without this step the two finer grades would find no cell in the five tables indexed by
  // `nearest`. `t_preowned_fair` becomes `t_preowned`, which gives 3 on Vinted and '4' on Kidizen.
  const nearest = id === 't_preowned_excellent' || id === 't_preowned_fair' ? 't_preowned' : id
  // A cell can still be undefined: Facebook has no entry for `t_newWithDefects`. Whatnot is
  // indexed by `id` itself, because its table has a row for all seven conditions.
  return {
    kidizen: tralixConditionToKidizenIdMap[nearest],
    facebook: tralixConditionToFacebookIdMap[nearest],
    vestiaire: tralixConditionToVestiaireIdMap[nearest],
    vinted: tralixConditionToVintedIdMap[nearest],
    sellwild: tralixConditionToSellwildIdMap[nearest],
    whatnot: tralixConditionToWhatnotMap[id],
  }
}

/**
 * Taking the second half from `listedCells` means that a marketplace added there becomes a
 * required key of `conditionReverse` too. Cells are not all text: Vinted's are numbers and
 * Whatnot's are lists of slugs.
 */
export type ConditionCells = Record<'ebay' | 'etsy' | 'poshmark' | 'mercari' | 'grailed' | 'depop', string> &
  ReturnType<typeof listedCells>

/**
 * The argument of `listedCells` must repeat the key of its row; the compiler accepts any condition
 * there, so a wrong one would go unnoticed.
 */
export const conditionMap: Readonly<Record<ConditionId, ConditionCells>> = {
  t_newWithTagsBox: {
    ebay: '1000',
    etsy: '',
    poshmark: 'nwt',
    mercari: '1',
    grailed: 'is_new',
    depop: 'brand_new',
    ...listedCells('t_newWithTagsBox'),
  },
  t_newWithOutTags: {
    ebay: '1500',
    etsy: '',
    poshmark: 'not_nwt',
    mercari: '2',
    grailed: 'is_new',
    depop: 'used_like_new',
    ...listedCells('t_newWithOutTags'),
  },
  t_newWithDefects: {
    ebay: '1750',
    etsy: '',
    poshmark: 'not_nwt',
    mercari: '3',
    grailed: 'is_gently_used',
    depop: 'used_good',
    ...listedCells('t_newWithDefects'),
  },
  t_preowned_excellent: {
    ebay: '2990',
    etsy: '',
    poshmark: 'not_nwt',
    mercari: '3',
    grailed: 'is_gently_used',
    depop: 'used_excellent',
    ...listedCells('t_preowned_excellent'),
  },
  t_preowned: {
    ebay: '3000',
    etsy: '',
    poshmark: 'not_nwt',
    mercari: '3',
    grailed: 'is_used',
    depop: 'used_good',
    ...listedCells('t_preowned'),
  },
  t_preowned_fair: {
    ebay: '3010',
    etsy: '',
    poshmark: 'not_nwt',
    mercari: '4',
    grailed: 'is_used',
    depop: 'used_fair',
    ...listedCells('t_preowned_fair'),
  },
  t_poor: {
    ebay: '3000',
    etsy: '',
    poshmark: 'not_nwt',
    mercari: '5',
    grailed: 'is_worn',
    depop: 'used_fair',
    ...listedCells('t_poor'),
  },
}

/** Not the inverse of `conditionMap`: where a value stands for several conditions, this says which it means. */
export const conditionReverse: Readonly<Record<keyof ConditionCells, Partial<Record<string, ConditionId>>>> =
  {
    ebay: {
      '1000': 't_newWithTagsBox',
      '1500': 't_newWithOutTags',
      '1750': 't_newWithDefects',
      '2990': 't_preowned_excellent',
      '3000': 't_preowned',
      '3010': 't_preowned_fair',
    },
    etsy: {},
    poshmark: { nwt: 't_newWithTagsBox', not_nwt: 't_preowned' },
    mercari: {
      '1': 't_newWithTagsBox',
      '2': 't_newWithOutTags',
      '3': 't_preowned',
      '4': 't_preowned',
      '5': 't_poor',
    },
    grailed: {
      is_new: 't_newWithTagsBox',
      is_gently_used: 't_newWithDefects',
      is_used: 't_preowned',
      is_worn: 't_poor',
    },
    depop: {
      brand_new: 't_newWithTagsBox',
      used_like_new: 't_newWithOutTags',
      used_excellent: 't_newWithOutTags',
      used_good: 't_preowned',
      used_fair: 't_poor',
    },
    kidizen: kidizenConditionToTralixIdMap,
    facebook: facebookConditionToTralixIdMap,
    vestiaire: vestiaireConditionToTralixIdMap,
    vinted: vintedConditionToTralixIdMap,
    sellwild: sellwildConditionToTralixIdMap,
    whatnot: whatnotConditionToTralixMap,
  }
