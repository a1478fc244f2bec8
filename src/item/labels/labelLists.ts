import { sortBy } from 'es-toolkit'
import { convertTimestampToDate } from '#/core/dates/readDates'
import type { UserLabel } from '#/model/UserLabel'

const createdAt = (label: UserLabel) => Number(convertTimestampToDate(label.createdAt)) || Number.MAX_VALUE

/** Labels without a date, such as the built-in one, come before all others. */
export const newestFirst = (labels: readonly UserLabel[]) => sortBy(labels, [createdAt]).reverse()

const plain = (name: string) => name.trim().toLowerCase()

/** Letter case and outer blanks do not tell two labels apart. */
export const labelNamed = (labels: readonly UserLabel[], name: string) =>
  labels.find((label) => plain(label.name) === plain(name))
