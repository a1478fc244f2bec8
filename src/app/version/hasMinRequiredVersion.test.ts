/*
 * Pins the version rule at its edges: no minimum, an equal version, a pre-release and an unknown
 * app version.
 */
import { hasMinRequiredVersion } from './hasMinRequiredVersion'

// 3.0.9 is below 3.0.10 because the parts compare as numbers; as text it would rank higher.
test.each([
  [undefined, '3.0.1', true],
  ['3.0.1', '3.0.1', true],
  ['3.0.1', '3.0.1-beta', false],
  ['3.0.10', '3.0.9', false],
  ['3.0.1', undefined, false],
])('minimum %s, app %s: %s', (minRequiredVersion, currentVersion, isAllowed) => {
  expect(hasMinRequiredVersion({ minRequiredVersion, currentVersion })).toBe(isAllowed)
})
