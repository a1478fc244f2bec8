/** From best to worst. */
export const CONDITION_IDS = [
  't_newWithTagsBox',
  't_newWithOutTags',
  't_newWithDefects',
  't_preowned_excellent',
  't_preowned',
  't_preowned_fair',
  't_poor',
] as const

/**
 * Tables typed `Record<ConditionId, …>` stop compiling until a new identifier has its row.
 */
export type ConditionId = (typeof CONDITION_IDS)[number]
