/*
 * Chooses the rows for one property of a Vinted category. The property's id is looked up in a
 * table of special components, and an id that is not there falls back to the general
 * `CategorySpecificsProperty`. Both kinds take the same props, so the caller need not know which
 * one it got.
 */
import type { ComponentType } from 'react'
import { numberWithMaxDecimal } from '#/core/forms/typingFilters'
import { commonFields } from '#/forms/commonFields'
import { FormField } from '#/forms/FormField'
import {
  CategorySpecificsProperty,
  type SpecificRendererProps,
} from '#/forms/specifics/CategorySpecificsProperty'
import { getPropertyOptions } from '#/forms/specifics/specificOptions'
import { lookUp } from '#/model/lookUp'
import { isRequired, NA_SCALE } from '#/model/taxonomy/categorySpecifics'
import { specificName } from './specificName'

const common = commonFields('vinted')

function Brand({ details, order }: SpecificRendererProps) {
  return <FormField {...common.brand} order={order} required={isRequired(details)} allowCustom />
}

/**
 * The choices come from the category's property, under the scale `NA_SCALE.id`, and not from the
 * shared colour field.
 */
function Colours({ details, order }: SpecificRendererProps) {
  return (
    <FormField
      {...common.colors}
      order={order}
      options={getPropertyOptions(details.scales[NA_SCALE.id])}
      required={isRequired(details)}
    />
  )
}

const measurement = { type: 'text', keyboardType: 'numeric', transform: numberWithMaxDecimal } as const

/**
 * One property becomes two fields, each stored under its own name. They take two places: with an
 * `order` of 10 the second field gets 11.
 */
function Measurements({ categoryID, order }: SpecificRendererProps) {
  return (
    <>
      <FormField
        {...measurement}
        order={order}
        label="Shoulder Wight"
        name={specificName(categoryID, 'width')}
      />
      <FormField
        {...measurement}
        order={order + 1}
        label="Length"
        name={specificName(categoryID, 'length')}
      />
    </>
  )
}

/**
 * The keys are property ids and must match `details.id` exactly, or the general row is shown.
 */
const OWN_ROWS: Record<string, ComponentType<SpecificRendererProps>> = {
  brand: Brand,
  color: Colours,
  measurements_field: Measurements,
}

export function VintedSpecificsRenderer(props: SpecificRendererProps) {
  const Rows = lookUp(OWN_ROWS, props.details.id) ?? CategorySpecificsProperty
  return <Rows {...props} />
}
