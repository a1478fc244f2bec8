import { createSelector } from '@reduxjs/toolkit'
import { matchGrade } from '#/core/text/matchGrade'
import { sortAlphabetical } from '#/core/text/sortAlphabetical'
import type { ItemTemplate } from './ItemTemplate'
import type { TemplatesState as State } from './templatesState'

/** Below any match of a name. */
const DESCRIPTION_GRADE = 0.5

function gradeOf({ name, description = '' }: ItemTemplate, search: string): number {
  if (!search) return 1
  return matchGrade(name, search) || Math.min(matchGrade(description, search), DESCRIPTION_GRADE)
}

/** The best matches first, and equally good ones by the alphabet. */
const templates = createSelector(
  [(state: State) => state.data, (_: State, search: string) => search.trim()],
  (data, search) =>
    sortAlphabetical([...data], 'name')
      .map((template) => ({ template, grade: gradeOf(template, search) }))
      .filter(({ grade }) => grade > 0)
      .sort((one, other) => other.grade - one.grade)
      .map(({ template }) => template),
)

export const templatesSelectors = (state: State) => ({
  templates: (search = '') => templates(state, search),
  updating: () => state.updating,
  deleting: () => state.deleting,
  /** The template that is being applied, or has been. */
  appliedTemplates: () => state.apply.template,
  isApplying: () => state.apply.status === 'applying',
  haveTemplates: () => state.data.length > 0,
  count: () => state.data.length,
})
