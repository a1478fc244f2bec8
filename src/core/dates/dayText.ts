import { months } from './printDates'

/** A local calendar day, as in "Mon Jan 15 2024". */
export const toDayText = (date: Date) => date.toDateString()

/** The first moment of that day on the device's clock. */
export function fromDayText(dayText: string): Date {
  const [, month = '', day, year] = dayText.split(' ')
  return new Date(Number(year), months.indexOf(month), Number(day))
}
