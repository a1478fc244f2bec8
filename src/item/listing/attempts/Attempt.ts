import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'

export type AttemptAction = 'list' | 'delist'

/** One try to list or delist one item on one marketplace. */
export interface Attempt {
  action: AttemptAction
  /** Of the item's document. */
  path: string
  marketplaceID: string
}

/** What the screens get: nothing after a success. */
export type AttemptResult = ListingAttemptMessage[] | undefined

export type AttemptOutcome<Answer> =
  /** The marketplace did it. `messages` says so where the item could not be told. */
  | { type: 'done'; answer: Answer; messages?: ListingAttemptMessage[] }
  /** An earlier attempt did it, which the caller's copy of the item did not show yet. */
  | { type: 'needless' }
  | { type: 'failed'; error: HandledErrorType; messages?: ListingAttemptMessage[] }

const WORDS = {
  list: {
    status: 'listing',
    noAnswer: 'The item may be listed there: please check before you list it again.',
    done: 'listed the item',
  },
  delist: {
    status: 'delisting',
    noAnswer: 'The item may still be listed there: please check.',
    done: 'delisted the item',
  },
} as const

export const statusDuring = ({ action }: Attempt) => WORDS[action].status

export const noAnswerMessage = ({ action, marketplaceID }: Omit<Attempt, 'path'>) =>
  `${marketplaceNames(marketplaceID)} did not answer. ${WORDS[action].noAnswer}`

export const notSavedMessage = ({ action, marketplaceID }: Attempt) =>
  `${marketplaceNames(marketplaceID)} ${WORDS[action].done}, but that could not be saved yet. It will be saved when you open the item again.`
