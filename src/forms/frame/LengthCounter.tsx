/*
 * Shows how many characters a text has, with the limit if there is one. One component takes a
 * ready length, and the other reads the form's value by name and passes its length on.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { asText } from '#/core/text/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'

/** A `maxLength` of 0 counts without a limit. */
export function CharCounterByLength({ length, maxLength }: { length: number; maxLength: number }) {
  // With a limit of 140, a length of 140 keeps the normal colour and 141 turns red. Nothing is cut
  // off here.
  const isLimited = maxLength > 0
  const color = isLimited && length > maxLength ? colors.error : colors.blackLightPlus1
  return (
    <Txt.Small tabular color={color} testID="input-length-counter">
      {isLimited ? `${length} / ${maxLength} characters` : `${length} characters`}
    </Txt.Small>
  )
}

export function LengthCounter({ name, maxLength }: { name: string; maxLength: number }) {
  return <CharCounterByLength length={asText(useFieldValue(name)).length} maxLength={maxLength} />
}
