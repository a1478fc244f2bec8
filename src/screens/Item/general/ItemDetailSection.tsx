/*
 * Renders the main fields of the general form, from title to quantity, and binds each by name to a
 * path under generalDetails. No values pass through here: hooks supply the option lists and the
 * keyboard, and the fields get them as props. The order numbers run from 2 to 11 without a gap
 * across both components, with the colors holding 6 and 7 between Condition at 5 and SKU at 8.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { zipCodeNormalize } from '#/core/forms/typingFilters'
import { FormField } from '#/forms/FormField'
import { useCheckColorsMatch } from '#/forms/fields/colors/useCheckColorsMatch'
import { useZipCodeKeyboard } from '#/forms/fields/text/useZipCodeKeyboard'
import { FormSection } from '#/forms/frame/FormSection'
import { AISuggestionCycleBtn } from '#/forms/suggestions/AISuggestionCycleBtn'
import { AISuggestionButton } from '../suggestions/AISuggestionButton'
import { getTralixConditions } from './conditionOptions'

/**
 * Stands as its own component so that a re-render caused by the color hook stays within these two
 * dropdowns. Both option lists come from one call for the general form, so they are worked out
 * together.
 */
function ColorsSection() {
  const { primaryColorOptions, secondaryColorOptions } = useCheckColorsMatch('general')
  return (
    <>
      <FormField
        type="dropdown"
        order={6}
        label="Primary Color"
        name="generalDetails.primaryColor"
        accessory={AISuggestionCycleBtn}
        options={primaryColorOptions}
      />
      <FormField
        type="dropdown"
        order={7}
        label="Secondary Color"
        name="generalDetails.secondaryColor"
        options={secondaryColorOptions}
      />
    </>
  )
}

export function ItemDetailSection() {
  const zipCodeKeyboard = useZipCodeKeyboard()
  // The flag hook is called on every render, as an argument, and its result picks the list: on
  // gives seven conditions, off gives five. Both lists are module constants, so the options prop
  // changes identity only when the flag does.
  const conditions = getTralixConditions(useIsFlagEnabled('EBAY_CONDITIONS_V2'))

  return (
    <FormSection title="Item Details" notice={<AISuggestionButton />}>
      <FormField
        type="text"
        order={2}
        label="Title"
        name="generalDetails.title"
        accessory={AISuggestionCycleBtn}
        required
        multiline
        maxLength={0}
      />
      <FormField
        type="text"
        order={3}
        label="Description"
        name="generalDetails.description"
        accessory={AISuggestionCycleBtn}
        required
        multiline
      />
      <FormField
        type="brand"
        order={4}
        label="Brand"
        name="generalDetails.brand"
        accessory={AISuggestionCycleBtn}
        marketplaceID="general"
        required
        allowCustom
      />
      <FormField
        type="dropdown"
        order={5}
        label="Condition"
        name="generalDetails.condition"
        options={conditions}
      />
      <ColorsSection />
      <FormField type="text" order={8} label="SKU" name="generalDetails.sku" />
      <FormField
        type="text"
        order={9}
        label="Zip Code"
        name="generalDetails.zipCode"
        keyboardType={zipCodeKeyboard}
        transform={zipCodeNormalize}
      />
      <FormField type="tags" order={10} label="Tags" name="generalDetails.tags" marketplace="general" />
      <FormField
        type="quantity"
        order={11}
        label="Quantity"
        name="generalDetails.quantity"
        marketplaceID="general"
        required
        allowMultiQuantity
      />
    </FormSection>
  )
}
