/*
 * Shows a quantity as a row and edits it on a screen. The row mounts `QuantityEffects`, so it is
 * the row and not the screen that mends a settled value; it also tells the seller when a listing's
 * number differs from the stock. The screen cuts a number down to its limit at each change. Both
 * take the marketplace's situation from `useQuantityInfo`.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors } from '#/components/theme'
import { type TransformerName, transformers } from '#/core/forms/typingFilters'
import { asText } from '#/core/text/asText'
import { FormTextInput } from '#/forms/fields/text/FormTextInput'
import { FieldRow } from '#/forms/frame/FieldRow'
import { type FormatViewValue, formatSafely } from '#/forms/frame/formatSafely'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { multiQuantityMessages } from '#/item/validation/multiQuantityMessages'
import { isMqSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import { QuantityEffects } from './QuantityEffects'
import { type QuantityRules, useQuantityInfo } from './useQuantityInfo'

/**
 * Nine digits stay well within the range where `Number` is exact, so the comparison in `transform`
 * holds.
 */
const MOST_DIGITS = 9

interface QuantityFieldProps extends FieldProps, QuantityRules {
  /** False leaves the value as it is typed, and that of a sold listing as it is stored. */
  enableSideEffects?: boolean
  /** The most that can be typed. Without it that is the form's stock, but for the general form and Depop. */
  maxQuantity?: number | string
  /** The stock, to be told above the row. */
  currentQuantity?: number
  /**
   * The filter that runs on the typed text before the limit is applied; `numberMinZeroOrEmpty`
   * when absent.
   */
  transformer?: TransformerName
  formatViewValue?: FormatViewValue
}

function QuantityRow(field: QuantityFieldProps) {
  const { name, enableSideEffects = true, formatViewValue = asText } = field
  const info = useQuantityInfo(field)
  const value = useFieldValue(name)
  // This also leaves `QuantityEffects` unmounted, so a hidden quantity is not corrected.
  if (!info.isShown) return null

  const isOutOfSync = info.isMultiQuantityItemsFlagged && !info.isEbayAuction && info.isOutOfSyncMessageActive
  // The two notes exclude each other: the first needs `allowMultiQuantity` to be off, the second
  // needs it to be on.
  const note =
    (info.isHelperTextActive && multiQuantityMessages.doNotSupportMQ) ||
    (isOutOfSync && `${multiQuantityMessages.outOfSyncMessage} (${info.generalQuantity})`)

  return (
    <Container backgroundColor={colors.white}>
      {enableSideEffects && <QuantityEffects {...field} />}
      {field.currentQuantity !== undefined && (
        <Txt.Small bold color={colors.blueDarkPlus3} paddingH="x3" paddingV="x2">
          {`Current Quantity: ${field.currentQuantity}`}
        </Txt.Small>
      )}
      <FieldRow
        field={{ ...field, disabled: field.disabled || info.isEbayAuction }}
        text={formatSafely(formatViewValue, value)}
        note={note || undefined}
      />
    </Container>
  )
}

function QuantityScreen(field: QuantityFieldProps) {
  const { marketplaceID, transformer = 'numberMinZeroOrEmpty' } = field
  const { goBack } = useAppNavigation()
  const info = useQuantityInfo(field)
  // Empty means no limit. It is used only when the field brings no `maxQuantity` of its own.
  const stock = info.isGeneralForm || marketplaceID === 'depop' ? '' : info.generalQuantity
  const most = asText(field.maxQuantity) || stock
  const isSupported = isMqSupportedMarketplace(marketplaceID)
  // An auction's quantity is locked here as well as in the row, which passes the field on as
  // disabled.
  const isEditable = isSupported && !info.isEbayAuction

  function transform(text: string) {
    const quantity = asText(transformers[transformer](text))
    // With a limit of 5, typing "12" stores "5". The test for an empty limit is needed because
    // `Number('')` is 0, and each positive number would then be replaced by an empty text.
    return most !== '' && Number(quantity) > Number(most) ? most : quantity
  }

  return (
    <LabelledInput
      {...field}
      helperText={isSupported ? field.helperText : multiQuantityMessages.doNotSupportMQ}
    >
      <FormTextInput
        name={field.name}
        accessibilityLabel={field.label}
        keyboardType="numeric"
        maxLength={MOST_DIGITS}
        autoFocus={isEditable}
        disabled={!isEditable}
        selectTextOnFocus
        transform={transform}
        onSubmitEditing={() => goBack()}
      />
    </LabelledInput>
  )
}

export const QuantityField: IsolatedField<QuantityFieldProps> = {
  View: QuantityRow,
  Screen: QuantityScreen,
  hasKeyboard: ({ marketplaceID }) => isMqSupportedMarketplace(marketplaceID),
}
