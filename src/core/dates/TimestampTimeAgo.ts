import { isThisMonth } from 'date-fns/isThisMonth'
import { type DateLike, getTimeDate, isValidDate } from './readDates'
import { day, hour, minute } from './timeUnits'

const month = 30 * day
const year = 12 * month

/** "5 mins ago"; nothing when the value cannot be read. */
export function TimestampTimeAgo(value: DateLike): string | undefined {
  const date = getTimeDate(value)
  if (!date) return undefined
  if (!isValidDate(date)) return 'Error: No time found'

  const age = Date.now() - date.getTime()
  const ago = (unit: string, size: number) => {
    const count = Math.floor(age / size)
    return `${count} ${unit}${count > 1 ? 's' : ''} ago`
  }

  // Also for a time ahead of the device's clock, as the back end's can be.
  if (age < minute) return 'Less than one minute ago'
  if (age < hour) return ago('min', minute)
  if (age < day) return ago('hour', hour)
  if (age < month || isThisMonth(date)) return ago('day', day)
  return age < year ? ago('month', month) : ago('year', year)
}
