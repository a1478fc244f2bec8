import { VCProofOfOrigin } from './VCProofOfOrigin'
import { VCShippingField } from './VCShippingField'

export const vestiaireFieldKinds = {
  'vestiaire.proofOfOrigin': VCProofOfOrigin,
  'vestiaire.shipping': VCShippingField,
}
