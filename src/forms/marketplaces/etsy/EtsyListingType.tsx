/*
 * Lets the seller choose between a physical and a digital Etsy item. View shows the choice in a
 * row and Screen changes it; both go through the same field name, so a press on the screen is what
 * the row then shows.
 */
import { Box } from '#/components/BaseElements/Box'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'

/**
 * The value is stored and the label only shown: "download" reads as "Digital Item".
 */
const listingTypeOptions = [
  { label: 'Physical Item', value: 'physical', helpText: 'A tangible item that you will ship to buyers' },
  { label: 'Digital Item', value: 'download', helpText: 'A digital file that buyers will download' },
]

/**
 * With nothing stored, or a value that is not in the list, the row text is empty.
 */
function ListingPriceView(field: FieldProps) {
  const stored = useFieldValue(field.name)
  return (
    <FieldRow field={field} text={listingTypeOptions.find(({ value }) => value === stored)?.label ?? ''} />
  )
}

/**
 * Each option is drawn as a switch, but both write to one field, so turning one on turns the other
 * off. Pressing the chosen option writes the same value again; it does not clear it.
 */
function ListingPriceScreen(field: FieldProps) {
  const write = useWriteField()
  const stored = useFieldValue(field.name)

  return (
    <LabelledInput {...field} required>
      {listingTypeOptions.map(({ label, value, helpText }) => (
        <ClickableViewComponent
          key={value}
          role="switch"
          aria-checked={value === stored}
          testID={`etsy-listing-type-${value}-input`}
          horizontal
          alignItems="center"
          gap="x3"
          paddingV="x3"
          onPress={() => write(field.name, value)}
        >
          <Box checked={value === stored} />
          <Container fill>
            <Txt bold>{label}</Txt>
            <Txt.Hint>{helpText}</Txt.Hint>
          </Container>
        </ClickableViewComponent>
      ))}
    </LabelledInput>
  )
}

export const EtsyListingType: IsolatedField<FieldProps> = {
  View: ListingPriceView,
  Screen: ListingPriceScreen,
  // The screen has only options to press and no text input.
  hasKeyboard: () => false,
}
