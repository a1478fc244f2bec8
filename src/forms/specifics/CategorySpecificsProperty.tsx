import { cloneDeep, isPlainObject } from 'es-toolkit'
import { useFormContext, useWatch } from 'react-hook-form'
import { asText } from '#/core/text/asText'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { TextField } from '#/forms/fields/text/TextField'
import { readField } from '#/forms/values/readField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { lookUp } from '#/model/lookUp'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import {
  type CategorySpecific,
  type CategorySpecificScale,
  getScaleFieldName,
  isFreeText,
  isNAScaleType,
  isRequired,
  multiSelectLimit,
  NA_SCALE,
  shouldShowMultiSelect,
} from '#/model/taxonomy/categorySpecifics'
import { STORE_CATEGORY_2_KEY, STORE_CATEGORY_KEY } from '#/model/taxonomy/ebayStoreCategories'
import { specificsPath } from './getFieldNamerForMarketplace'
import { awaitsParent, dependsOnOthers, getPropertyOptions, toDropdownOptions } from './specificOptions'

/** What the specifics section tells the renderer of one field. */
export interface SpecificRendererProps {
  details: CategorySpecific
  /** The path of its value. */
  fieldName: string
  /** It may take this place in the walk, and the next. */
  order: number
  helper: string
  readonly?: boolean
  marketplaceID: Marketplace
  categoryID: string
  /** The keys of the fields in its group. */
  specificsList: string[]
}

const STORE_CATEGORY_KEYS = [STORE_CATEGORY_KEY, STORE_CATEGORY_2_KEY]

/** The rows of one category field: its scale, if it has a choice of them, and its value. */
export function CategorySpecificsProperty(props: SpecificRendererProps) {
  const { details, fieldName, marketplaceID } = props
  const chosenScale = asText(useFieldValue(getScaleFieldName(fieldName)))
  // Only a dependent field is drawn again for the values of the others.
  const selected = useWatch({
    name: specificsPath(marketplaceID),
    compute: (values: unknown) =>
      dependsOnOthers(details) && isPlainObject(values) ? cloneDeep(values) : {},
  })
  if (awaitsParent(details, props, selected)) return null

  const hasScales = !isNAScaleType(details)
  const scale = lookUp(details.scales, hasScales ? chosenScale : NA_SCALE.id)
  return (
    <>
      {hasScales && <ScaleRow {...props} />}
      <PropertyOptions {...props} options={getPropertyOptions(scale, Object.values(selected))} />
    </>
  )
}

function ScaleRow({ details, fieldName, order, helper, readonly }: SpecificRendererProps) {
  const write = useWriteField()
  const { getValues } = useFormContext()

  /** An option of another scale would be listed unseen, or as a size that reads like an identifier. */
  function dropForeignValue([chosen]: DropdownOption[]) {
    const value = readField({ getValues }, fieldName)
    const offersValue = (scale?: CategorySpecificScale) =>
      Object.values(scale?.options ?? {}).some(({ id }) => id === value)
    const isForeign =
      Object.values(details.scales).some(offersValue) && !offersValue(lookUp(details.scales, chosen?.value))
    if (isForeign) write(fieldName, '')
  }

  return (
    <DropdownField.View
      type="dropdown"
      name={getScaleFieldName(fieldName)}
      label={`${details.display} Type`}
      order={order}
      options={toDropdownOptions(details.scales)}
      required={isRequired(details)}
      helperText={helper}
      readonly={readonly}
      onGetOptionSelected={dropForeignValue}
    />
  )
}

function PropertyOptions({ options, ...props }: SpecificRendererProps & { options: DropdownOption[] }) {
  const { details, fieldName, order, helper, readonly } = props
  const isStoreCategory = props.marketplaceID === 'ebay' && STORE_CATEGORY_KEYS.includes(details.id)
  // A seller without a store has nothing to choose.
  if (isStoreCategory && !options[0]?.value) return null

  const field = {
    name: fieldName,
    label: details.display,
    order: order + 1,
    required: isRequired(details),
    helperText:
      isStoreCategory && details.id === STORE_CATEGORY_KEY ? `eBay's default Category: "Other"` : helper,
    readonly,
  }
  // Validation takes only a list for a required field of several values, and a text row stores none.
  const needsList = field.required && shouldShowMultiSelect(details)
  if (options.length === 0 && !needsList) return <TextField.View type="text" {...field} />
  return (
    <DropdownField.View
      type="dropdown"
      {...field}
      options={options}
      allowCustom={isFreeText(details) || options.length === 0}
      multiple={shouldShowMultiSelect(details)}
      limit={multiSelectLimit(details)}
    />
  )
}
