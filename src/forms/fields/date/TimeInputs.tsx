/*
 * Edits the time of a date through two number inputs and a choice of AM or PM. A change in any of
 * them is applied to the whole date, which goes out through `onChange`; the new time is seen once
 * the parent hands that date back. The one state kept here is a half-typed number.
 */
import { format } from 'date-fns/format'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { FieldLabel } from '#/components/inputs/FieldLabel'
import { Input } from '#/components/inputs/Input'
import { SegmentedControl } from '#/components/inputs/SegmentedControl'
import { sizes } from '#/components/theme'
import { dayPeriodOf, withHour, withMinutes } from './storedDate'

const PERIODS = [
  { value: 'AM', label: 'AM' },
  { value: 'PM', label: 'PM' },
] as const

/**
 * Shows `typed` while an entry is unfinished, otherwise the padded `value` from outside.
 */
function TwoDigits({
  label,
  value,
  onChange,
}: {
  label: string
  value: string
  onChange: (number: number) => void
}) {
  // Padded at once, a typed "1" would read "01" and leave no room for the "2" of "12".
  const [typed, setTyped] = useState<string>()

  // Typing "1" and then "2" reports 1, then 12, and the second digit hands the display back to
  // `value`. An emptied input reports nothing, so the date keeps its old number, which returns on
  // blur.
  function type(text: string) {
    // The last two digits win: "123" gives 23, which `withHour` takes as 11 and `withMinutes` as
    // 23.
    const digits = text.replace(/\D/g, '').slice(-2)
    setTyped(digits.length < 2 ? digits : undefined)
    if (digits) onChange(Number(digits))
  }

  return (
    <Input
      accessibilityLabel={label}
      keyboardType="numeric"
      selectTextOnFocus
      value={typed ?? value}
      onChangeText={type}
      onBlur={() => setTyped(undefined)}
      frameStyle={styles.frame}
      style={styles.digits}
    />
  )
}

/** Before a day is chosen, a time is one of today. */
export function TimeInputs({ date, onChange }: { date?: Date; onChange: (date: Date) => void }) {
  // Read at the moment of the change. With no date at 14:20, typing the hour 9 gives 21:20 today,
  // since the half of the day comes from the clock too.
  const base = () => date ?? new Date()
  return (
    <Container>
      <FieldLabel name="" label="Select a time" />
      <Container horizontal alignItems="center" gap="x2">
        <TwoDigits
          label="Hours"
          value={date ? format(date, 'hh') : '00'}
          onChange={(hour) => onChange(withHour(base(), hour))}
        />
        <Txt bold>:</Txt>
        <TwoDigits
          label="Minutes"
          value={date ? format(date, 'mm') : '00'}
          onChange={(minutes) => onChange(withMinutes(base(), minutes))}
        />
        <Container fill marginL="x2">
          <SegmentedControl
            accessibilityLabel="Half of the day"
            options={PERIODS}
            value={date && dayPeriodOf(date)}
            onChange={(period) => onChange(withHour(base(), base().getHours(), period))}
          />
        </Container>
      </Container>
    </Container>
  )
}

const styles = StyleSheet.create({ frame: { width: sizes.x16 }, digits: { textAlign: 'center' } })
