/*
 * Shows that a token's first part needs exactly fifteen characters, and that escaped quotes are
 * accepted.
 */
import { readPageToken } from './pageToken'

test.each([
  [String.raw`{"json":"{\"token\":\"NAcO_f-12345678:17:99\"}"}`, 'NAcO_f-12345678:17:99'],
  ['"NAcO_f-1234567:17:99"', undefined],
  ['"NAcO_f-123456789:17:99"', undefined],
])('the token of %s', (page, token) => {
  expect(readPageToken(page)).toBe(token)
})
