/*
 * Keeps the creation time of the current account in module memory and derives its age from it.
 * UserEffects sets the value; before that, getUserWeekMobile gives undefined.
 */
import { getDiffInDays } from '#/core/dates/dateDifferences'
import { toDate } from '#/core/dates/readDates'
import { day } from '#/core/dates/timeUnits'

/** Epoch milliseconds, or a date text of the authentication service. */
type CreatedAt = number | string | null | undefined

const user: { createdAt: CreatedAt } = { createdAt: undefined }

export function updateUserCreatedAtMobile(createdAt: CreatedAt) {
  user.createdAt = createdAt
}

/** Whole weeks since `createdAt`. */
export function updateUserAccountCreatedDate(createdAt: CreatedAt): number | undefined {
  if (createdAt === undefined || createdAt === null) return undefined
  // Rounds down: an account made 13 days ago is 1 week old, and one of 14 days is 2.
  return Math.floor((Date.now() - toDate(createdAt).getTime()) / (7 * day))
}

export const getUserWeekMobile = () => updateUserAccountCreatedDate(user.createdAt)

export const userAccountAgeInDays = () => getDiffInDays(user.createdAt)
