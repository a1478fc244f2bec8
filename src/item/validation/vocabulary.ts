// The words in which the rule sets are written.
import { type AnySchema, array, type ISchema, lazy, type Message, mixed, type ObjectShape, object } from 'yup'
import { booleanSchema, numberSchema, stringSchema } from '#/core/forms/schemas'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { ListingValidationContext } from './ListingValidationContext'

const nullAsAbsent = (value: unknown) => value ?? undefined

/** Absent, or an empty text or list. Zero and false are answers. */
export const isUnanswered = (value: unknown) =>
  value == null || value === '' || (Array.isArray(value) && value.length === 0)

/** A number and its text are the same identifier. */
export const isSameId = (a: unknown, b: unknown) => a != null && String(a) === String(b)

/** The part of a typed number before its point; 0 for anything else. */
export const wholeNumber = (typed?: string) => Number.parseInt(typed ?? '', 10) || 0

export const text = (label: string) => stringSchema.label(label)
export const number = (label: string) => numberSchema.label(label)
export const list = (label: string) => array().transform(nullAsAbsent).label(label)
export const anything = mixed().nullable()
export const yesOrNo = booleanSchema.nullable()

/** The fields of a missing record are checked as missing. */
export const record = (fields: ObjectShape) => object(fields).transform(nullAsAbsent)

/** A missing record fails by itself, and its fields are not checked. */
export const requiredRecord = (fields: ObjectShape) => record(fields).default(undefined).required()

const requiredMessage: Message = ({ path }) => `${path} is a required field`

/** Unlike the validator's own `required`, this refuses an empty list and lets the field's other checks run. */
export function required<Rule extends AnySchema>(rule: Rule, message: Message = requiredMessage): Rule {
  return rule.test({ name: 'required', message, test: (value) => !isUnanswered(value) })
}

export function requiredIf<Rule extends AnySchema>(condition: unknown, rule: Rule): Rule {
  return condition ? required(rule) : rule
}

/** A custom check that runs whatever the value. */
export function always<Value>(message: Message, passes: (value: Value) => boolean) {
  return { message, test: passes }
}

/** A custom check that leaves an unanswered field to `required`. */
export function ifGiven<Value>(message: Message, passes: (value: NonNullable<Value>) => boolean) {
  return always<Value>(message, (value) => value == null || isUnanswered(value) || passes(value))
}

/** A custom check whose outcome the rule set has worked out from other values. */
export const failsIf = (condition: unknown, message: Message) => always<unknown>(message, () => !condition)

/** Rules that depend on the listing or on its circumstances, and so are built at each validation. */
export function fromContext<M extends Marketplace = Marketplace, Extras = unknown>(
  build: (context: ListingValidationContext<M, Extras>) => ISchema<unknown>,
) {
  return lazy((_, { context }) => build(context ?? {}))
}
