import { type DateFormat, formatDateRange } from './formatDateRange'

test.each<[string, string, DateFormat, string]>([
  ['2024-01-15T09:00', '2024-01-15T17:00', 'shortWithYear', 'Jan 15'],
  ['2024-01-01T00:00', '2024-01-15T23:59', 'shortWithYear', 'Jan 1 - Jan 15, 2024'],
  ['2023-12-30T00:00', '2024-01-01T00:00', 'shortWithYear', 'Dec 30, 2023 - Jan 1, 2024'],
  ['2023-01-15T00:00', '2024-01-15T00:00', 'short', 'Jan 15'],
  [
    '2024-01-01T00:00',
    '2024-01-15T12:05',
    'detailedWithYear',
    'Jan 1, 12:00:00 AM - Jan 15, 12:05:00 PM, 2024',
  ],
])('%s to %s, %s: %s', (from, to, format, text) => {
  expect(formatDateRange(new Date(from), new Date(to), format, 'local')).toBe(text)
})
