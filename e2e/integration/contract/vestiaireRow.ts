/*
 * Plain data for Vestiaire in the shared row shape, with no extra listing fields but at least
 * three photos.
 */
import type { ContractRow } from './ContractRow'

export const vestiaireRow: ContractRow<'vestiaire'> = {
  hosts: ['vestiaire', 'vestiaire-api'],
  listing: {},
  fewestPhotos: 3,
  requests: { list: 'PUT /deposit', delist: 'm=removeProduct' },
  shows: ['Light cotton midi with a fitted waist', '<dd>$38.00</dd>', '<dt>Size</dt><dd>6 (US)</dd>'],
}
