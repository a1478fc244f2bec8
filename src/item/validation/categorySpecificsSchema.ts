/*
 * Turns the required fields of a listing's category into a yup schema with the same nesting as the
 * form's values. Each field yields pairs of key path and rule, and these pairs are then folded
 * into nested records. The fields come from the validation context, so the rules follow the
 * category chosen on the listing. Options adapt the builder to marketplaces that store or check
 * some fields differently.
 */
import { type ISchema, lazy } from 'yup'
import { ebayCategorySpecificId } from '#/core/forms/ebayCategorySpecificId'
import { stringSchema } from '#/core/forms/schemas'
import {
  type CategorySpecific,
  categorySpecificKeys,
  getScaleFieldName,
  multiSelectLimit,
  NA_SCALE,
} from '#/model/taxonomy/categorySpecifics'
import { fromContext, list, record, required, text } from './vocabulary'

type Rule = ISchema<unknown>
type RuleAtPath = [keys: string[], rule: Rule]

type Options = {
  /** The rule of a field that takes one value, given its label. */
  valueRule?: (label: string) => Rule
  /** Fields that the marketplace's rule set checks elsewhere. */
  leftOut?: readonly string[]
  /** How the form writes a field's identifier into its path. */
  storedId?: (fieldId: string) => string
}

const requiredText = (label: string) => required(text(label))

/** The rules for the fields that the listing's category requires, at the places where the form stores them. */
export function buildCategorySpecificsSchema({
  valueRule = requiredText,
  leftOut = [],
  storedId = (id) => id,
}: Options = {}) {
  // Gives one pair for the value and, for a field with scales, a second for the scale. A field
  // with a multi-select limit is checked as a list, and `valueRule` applies only to the others.
  function rulesOf(field: CategorySpecific, categoryId: string): RuleAtPath[] {
    const id = storedId(field.id)
    const limit = multiSelectLimit(field)
    const value = limit
      ? required(list(field.display))
          .min(field.rules.minValues || 1)
          .max(limit)
      : valueRule(field.display)

    const rules: RuleAtPath[] = [[categorySpecificKeys(categoryId, id), value]]
    // A field that lacks the not-applicable scale must also name its scale, which the form stores
    // under a key of its own beside the value.
    if (!field.scales[NA_SCALE.id])
      rules.push([
        categorySpecificKeys(categoryId, getScaleFieldName(id)),
        requiredText(`${field.display} Type`),
      ])
    return rules
  }

  return fromContext(({ listing, categorySpecifics }) => {
    const category = listing?.overrides?.categoryV2
    // The key paths start from the category id, so without one there is nothing to check yet.
    if (!category?.id) return record({})

    // `leftOut` is compared with the field's own id, before `storedId` rewrites it for the path.
    const fields = Object.values(categorySpecifics?.required ?? {}).filter(({ id }) => !leftOut.includes(id))
    return nest(fields.flatMap((field) => rulesOf(field, category.id)))
  })
}

/**
 * Groups the rules by first key and recurses on the rest: the paths [a, b] and [a, c] become one
 * record `a` with the fields `b` and `c`. If a key has both a rule of its own and deeper paths,
 * the deeper record replaces the rule, since it is written last.
 */
function nest(rules: RuleAtPath[]): Rule {
  const fields: Record<string, Rule> = {}
  const levels = new Map<string, RuleAtPath[]>()

  for (const [[key = '', ...rest], rule] of rules) {
    if (rest.length === 0) fields[key] = rule
    else levels.set(key, [...(levels.get(key) ?? []), [rest, rule]])
  }
  for (const [key, inner] of levels) fields[key] = nest(inner)

  return record(fields)
}

export const categorySpecificsSchema = buildCategorySpecificsSchema()

/**
 * ISBN is left out because the eBay rule set checks it under `marketplaceSpecifics`.
 */
export const ebayCategorySpecificsSchema = buildCategorySpecificsSchema({
  // The value decides the rule: an array must hold exactly one string, and anything else is
  // checked as plain text.
  valueRule: (label) =>
    lazy((value) =>
      Array.isArray(value) ? required(list(label).of(stringSchema)).length(1) : requiredText(label),
    ),
  leftOut: ['ISBN'],
  storedId: (id) => ebayCategorySpecificId(id).encode(),
})

export const vintedCategorySpecificsSchema = buildCategorySpecificsSchema({
  leftOut: ['brand', 'color', 'condition', 'measurements_field'],
})
