import { depopFieldKinds } from './depop/depopFieldKinds'
import { etsyFieldKinds } from './etsy/etsyFieldKinds'
import { grailedFieldKinds } from './grailed/grailedFieldKinds'
import { mercariFieldKinds } from './mercari/mercariFieldKinds'
import { poshmarkFieldKinds } from './poshmark/poshmarkFieldKinds'
import { vestiaireFieldKinds } from './vestiaire/vestiaireFieldKinds'

/** The kinds of field that one marketplace alone has. Apart from the table of forms, whose forms need these. */
export const marketplaceFieldKinds = {
  ...depopFieldKinds,
  ...etsyFieldKinds,
  ...grailedFieldKinds,
  ...mercariFieldKinds,
  ...poshmarkFieldKinds,
  ...vestiaireFieldKinds,
}
