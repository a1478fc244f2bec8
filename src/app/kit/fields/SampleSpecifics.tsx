/*
 * Shows the category of one marketplace and the fields that depend on it, with a control to switch
 * between four marketplaces. The chosen ID is local state and decides both the form path of the
 * category and which specifics are drawn, so the two sections stay on the same marketplace.
 */
import { useState } from 'react'
import { SegmentedControl } from '#/components/inputs/SegmentedControl'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { marketplacePath } from '#/model/fieldPaths'
import type { Marketplace } from '#/model/marketplaces/marketplaces'

const MARKETPLACES = (['ebay', 'etsy', 'poshmark', 'mercari'] as const).map((value) => ({
  value,
  label: marketplaceNames(value),
}))

/** A marketplace's category with its own fields, which come from the back end. */
export function SampleSpecifics({ readonly }: { readonly?: boolean }) {
  const [marketplaceID, setMarketplaceID] = useState<Marketplace>('ebay')
  // The path differs by marketplace and is also the key of the section, so a switch mounts a new
  // CategorySection instead of carrying state over from the last one.
  const name = marketplacePath[marketplaceID].getOverrideName('categoryV2')
  return (
    <>
      <CategorySection key={name} marketplaceID={marketplaceID} name={name} readonly={readonly} />
      <SegmentedControl
        accessibilityLabel="Marketplace"
        options={MARKETPLACES}
        value={marketplaceID}
        onChange={setMarketplaceID}
      />
      <CategorySpecificsSection marketplaceID={marketplaceID} readonly={readonly} />
    </>
  )
}
