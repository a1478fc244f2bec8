/*
 * Describes Kidizen for the contract tests.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { ContractRow } from './ContractRow'

/**
 * The space that ends `POST /items ` keeps it from matching the delisting's `POST /items/`.
 */
export const kidizenRow: ContractRow<'kidizen'> = {
  hosts: ['kidizen'],
  listing: {},
  requests: { list: 'POST /items ', delist: 'POST /items/' },
  shows: ['Green Polka Dot Sundress', '<dd>$38.00</dd>', '<dt>Size</dt><dd>6</dd>'],
  noIdentifierMessage: errorMessagesDict.delist.notListed,
}
