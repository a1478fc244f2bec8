/*
 * Maps the `type` names that the form's rows use to the fields made for Vestiaire.
 */
import { VCDimensionField } from './VCDimensionField'
import { VCProofOfOrigin } from './VCProofOfOrigin'
import { VCShippingField } from './VCShippingField'

export const vestiaireFieldKinds = {
  'vestiaire.dimension': VCDimensionField,
  'vestiaire.proofOfOrigin': VCProofOfOrigin,
  'vestiaire.shipping': VCShippingField,
}
