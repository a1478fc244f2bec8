import { Container } from '#/components/BaseElements/Container'
import { numberMinZero } from '#/core/forms/typingFilters'
import { useTranslation } from '#/core/i18n/useTranslation'
import { FormTextInput } from '#/forms/fields/text/FormTextInput'
import { useFieldError } from '#/forms/values/useFieldError'

/** Far beyond any parcel, and short of where a number is written with an exponent. */
const MOST_DIGITS = 9

interface Props {
  /** The path of the record. */
  name: string
  parts: readonly { key: string; label: string; unit: string }[]
}

/** One input of whole numbers for each part of a record, side by side. */
export function MeasureInputs({ name, parts }: Props) {
  const { t } = useTranslation()
  const invalid = Boolean(useFieldError(name))
  return (
    <Container horizontal gap="x2">
      {parts.map(({ key, label, unit }, index) => (
        <Container key={key} fill>
          <FormTextInput
            name={`${name}.${key}`}
            accessibilityLabel={label}
            placeholder={parts.length > 2 ? label : '0'}
            suffix={t(unit)}
            keyboardType="numeric"
            maxLength={MOST_DIGITS}
            transform={numberMinZero}
            invalid={invalid}
            autoFocus={index === 0}
            selectTextOnFocus
          />
        </Container>
      ))}
    </Container>
  )
}
