/*
 * Describes Depop for the contract tests; `shows` is matched against the page's markup, hence
 * `&amp;`.
 */
import type { ContractRow } from './ContractRow'

export const depopRow: ContractRow<'depop'> = {
  hosts: ['depop', 'depop-api'],
  listing: {},
  requests: { list: 'POST /api/v2/products/', delist: 'DELETE' },
  shows: [
    'Tags attached. #summer #midi',
    '<dd>$38.00</dd>',
    '<dt>Size</dt><dd>6</dd>',
    'Meadow &amp; Loom',
    '<dd>$6.50</dd>',
  ],
}
