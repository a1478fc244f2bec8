/*
 * Feeds one moment in every accepted form, then values that must give no date.
 */
import { getValidTime } from './getValidDate'

/**
 * Months count from 0 here, so 4 is May.
 */
const MAY_FIRST = Date.UTC(2024, 4, 1)

it.each([
  MAY_FIRST,
  String(MAY_FIRST),
  '2024-05-01',
  '2024-05-01T02:00:00+02:00',
  new Date(MAY_FIRST),
  { seconds: MAY_FIRST / 1000 },
  { _seconds: MAY_FIRST / 1000 },
  { toDate: () => new Date(MAY_FIRST) },
])('reads %j', (stored) => expect(getValidTime(stored)).toBe(MAY_FIRST))

// "May 1, 2024" does not start with four digits and a hyphen; "2024-13-45" does, but month 13
// makes it invalid.
it.each([0, '', null, undefined, 'May 1, 2024', '2024-13-45', new Date(Number.NaN)])(
  'finds no date in %p',
  (stored) => expect(getValidTime(stored)).toBeUndefined(),
)
