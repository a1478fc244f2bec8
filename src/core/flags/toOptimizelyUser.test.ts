/*
 * Checks what ends up in the attributes when test features, profile fields and migration records
 * meet in toOptimizelyUser.
 */
import { toOptimizelyUser } from './toOptimizelyUser'

test("test features become attributes, but never replace the profile's own", () => {
  const { attributes } = toOptimizelyUser({
    uid: 'u1',
    email: 'a@b.co',
    testUserFeatures: { a: true, b: false, c: true, email: 'other' },
    lastItemsMigration: { analyticsVersion: '3' },
  })
  // Feature b stays an attribute but is off, so only a and c are listed as experiments. The text
  // '3' becomes 3, and the absent inventory version falls back to 5.
  expect(attributes).toMatchObject({
    b: false,
    experiments: 'a,c',
    email: 'a@b.co',
    analyticsESMigrationVersion: 3,
    inventoryESMigrationVersion: 5,
  })
})
