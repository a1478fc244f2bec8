import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { useCategorySpecificsState } from '#/forms/specifics/store/categorySpecificsStore'
import { specificsFor } from '#/forms/specifics/store/specificsFor'
import { marketplacePath } from '#/model/fieldPaths'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { NA_SCALE } from '#/model/taxonomy/categorySpecifics'
import { useSizeFieldOverride } from './useSizeFieldOverride'

const KNOWN_TO_THE_MAPPER = ['ebay', 'etsy', 'poshmark', 'grailed', 'depop', 'vinted'] as const

function SizeCopy({ marketplaceID }: { marketplaceID: Marketplace }) {
  useSizeFieldOverride(marketplaceID)
  return null
}

/** Mercari alone knows its sizes: its copy can act only once its form has loaded the category's fields. */
function SizeOverrideSpecificsBased() {
  const category = useCategoryValue(marketplacePath.mercari.getOverrideName('categoryV2'))
  const fields = specificsFor(useCategorySpecificsState(), 'mercari', category?.id)
  useSizeFieldOverride('mercari', fields ? fields.required.Size?.scales[NA_SCALE.id]?.options : null)
  return null
}

/** Carries the general size into the marketplaces' category fields. Draws nothing. */
export function SizeCopies() {
  return (
    <>
      {KNOWN_TO_THE_MAPPER.map((marketplaceID) => (
        <SizeCopy key={marketplaceID} marketplaceID={marketplaceID} />
      ))}
      <SizeOverrideSpecificsBased />
    </>
  )
}
