import { useEffect } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { LaterMonthCalendar } from '#/components/inputs/LaterMonthCalendar'
import { extractLocalDate } from '#/core/dates/printDates'
import { asText } from '#/core/text/asText'
import { ClearIcon } from '#/forms/fields/dropdown/ClearIcon'
import { Option } from '#/forms/fields/dropdown/Option'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { dateText, readDate, storedForm, withDay } from './storedDate'
import { TimeInputs } from './TimeInputs'

interface DateFieldProps extends FieldProps {
  /** A moment, not only a day. */
  time?: boolean
  /** The earliest day that can be chosen, as an ISO text. */
  minDate?: string
  /** Makes the row a filter's: its value is a ready text, shown as a chip with a clear mark. */
  noFormat?: boolean
  onClear?: () => void
}

function DateRow(field: DateFieldProps) {
  const value = useFieldValue(field.name)
  const text = field.noFormat ? asText(value) : dateText(value, field.time)
  const isFiltering = Boolean(field.noFormat && text)
  return (
    <FieldRow
      field={field}
      text={text}
      isActive={isFiltering}
      action={isFiltering && <ClearIcon field={field} onClear={field.onClear} />}
    >
      {isFiltering && <Option label={text} />}
    </FieldRow>
  )
}

function DateScreen(field: DateFieldProps) {
  const { name, time } = field
  const write = useWriteField()
  const value = useFieldValue(name)
  const date = readDate(value)
  const earliest = readDate(field.minDate)
  const choose = (chosen: Date) => write(name, storedForm(chosen, time))

  // A date that came in another form is stored as the calendar shows it, so that its row agrees.
  const shown = date && storedForm(date, time)
  useEffect(() => {
    if (shown !== undefined && shown !== value) write(name, shown)
  }, [name, shown, value, write])

  return (
    <Container scrollable fill gap="x4" paddingB="x4">
      <LabelledInput {...field}>
        <LaterMonthCalendar
          selected={date && extractLocalDate(date)}
          minDate={earliest && extractLocalDate(earliest)}
          onDayPress={(day) => choose(withDay(date ?? new Date(), day))}
        />
      </LabelledInput>
      {time && <TimeInputs date={date} onChange={choose} />}
    </Container>
  )
}

export const DateField: IsolatedField<DateFieldProps> = {
  View: DateRow,
  Screen: DateScreen,
  // The inputs of a time stand under the calendar, where the keyboard would cover them.
  hasKeyboard: ({ time }) => Boolean(time),
}
