/*
 * Holds two fixed lists of condition choices and returns one of them according to a flag that the
 * caller reads.
 */
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'

const conditionOptions: readonly DropdownOption[] = [
  { value: 't_newWithTagsBox', label: 'New With Tags/Box' },
  { value: 't_newWithOutTags', label: 'New Without Tags/Box' },
  { value: 't_newWithDefects', label: 'New With Imperfections' },
  { value: 't_preowned_excellent', label: 'Pre-Owned - Excellent' },
  { value: 't_preowned', label: 'Pre-Owned - Good' },
  { value: 't_preowned_fair', label: 'Pre-Owned - Fair' },
  { value: 't_poor', label: 'Poor (Major flaws)' },
]

/**
 * These five values all occur in the longer list too, so a choice made here is still found there.
 * The reverse fails for t_preowned_excellent and t_preowned_fair. For t_newWithDefects and
 * t_preowned the value is shared and just the label differs.
 */
const ungradedConditionOptions: readonly DropdownOption[] = [
  { value: 't_newWithTagsBox', label: 'New With Tags/Box' },
  { value: 't_newWithOutTags', label: 'New Without Tags/Box' },
  { value: 't_newWithDefects', label: 'New With Defects' },
  { value: 't_preowned', label: 'Pre-Owned' },
  { value: 't_poor', label: 'Poor (Major flaws)' },
]

/** eBay's newer conditions tell three grades of pre-owned apart. */
export const getTralixConditions = (hasGrades: boolean) =>
  hasGrades ? conditionOptions : ungradedConditionOptions
