/*
 * Renders a switch for personalization and, while it is on, the three rows that describe it. The
 * switch reads and writes one form value and the component keeps no state of its own, so a value
 * changed elsewhere moves the switch too.
 */
import { Container } from '#/components/BaseElements/Container'
import { Switch } from '#/components/inputs/Switch'
import { HelpIcon } from '#/components/Popup/HelpIcon'
import { numberMinZeroOrEmpty } from '#/core/forms/typingFilters'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { FormSectionTitle } from '#/forms/frame/FormSection'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useSettledField } from '#/forms/values/useSettledField'
import { useWriteField } from '#/forms/values/writeField'
import { marketplacePath } from '#/model/fieldPaths'
import { MAX_INSTRUCTIONS_LENGTH } from '#/model/marketplaces/constants/etsy'

const specific = marketplacePath.etsy.getMarketplaceSpecificName
/**
 * Named once because the switch must read the same path that it writes.
 */
const IS_PERSONALIZABLE = specific('isPersonalizable')
const IS_OPTIONAL = specific('personalizationIsOptional')
const HELP = 'Collect personalized information for this listing.'

/**
 * Shown only while the switch is on, so "required" matters only for a listing that can be
 * personalized.
 */
const personalizationFields: FieldEntries = [
  {
    type: 'text',
    order: 207,
    label: 'Instructions for Buyers',
    name: specific('personalizationInstructions'),
    required: true,
    multiline: true,
    maxLength: MAX_INSTRUCTIONS_LENGTH,
    topHelperText: 'Enter the personalization instructions you want buyers to see.',
    placeholder:
      'Example: Enter the name you want on the necklace. Max 12 characters,no spaces, no special characters. Thank you!',
  },
  { type: 'checkbox', order: 208, label: 'Personalization is Optional', name: IS_OPTIONAL, required: true },
  {
    type: 'text',
    order: 209,
    label: 'Character Limit',
    name: specific('personalizationCharCountMax'),
    required: true,
    keyboardType: 'numeric',
    transform: numberMinZeroOrEmpty,
  },
]

export function PersonalizationSection() {
  const write = useWriteField()
  // A listing that has never stored this value counts as off.
  const isOn = Boolean(useFieldValue(IS_PERSONALIZABLE))
  // Only null or undefined becomes false; a stored true or false is kept. With that, an untouched
  // checkbox has a real answer instead of none. As a hook, it has to stay outside the condition
  // below and so runs even while the switch is off.
  useSettledField(IS_OPTIONAL, (isOptional) => isOptional ?? false)

  // Switching off writes only the flag. The instructions, the checkbox and the character limit are
  // not cleared by it, their rows just disappear.
  return (
    <Container gap="x3" marginT="x2">
      <Container horizontal alignItems="center" gap="x2">
        <FormSectionTitle marginT={0}>Personalization</FormSectionTitle>
        <Container fill alignItems="flex-start">
          <HelpIcon
            accessibilityLabel="About personalization"
            testID="etsy-help-personalization-icon"
            text={HELP}
          />
        </Container>
        <Switch
          value={isOn}
          accessibilityLabel="Personalization"
          testID="etsy-personalization-switch"
          onValueChange={(value) => write(IS_PERSONALIZABLE, value)}
        />
      </Container>
      {isOn && <BaseItemSectionForm fieldsProps={personalizationFields} />}
    </Container>
  )
}
