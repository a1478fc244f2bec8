/*
 * Draws the private details of a Vestiaire listing and, below them, the photo that proves the
 * item's origin. All the fields follow `readonly`; the proof also stays disabled until the listing
 * has photos of its own.
 */
import { rangeRight } from 'es-toolkit'
import { useState } from 'react'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { FormField } from '#/forms/FormField'
import { photosPathOf } from '#/forms/media/photoPaths'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { marketplacePath } from '#/model/fieldPaths'
import { asPhotos } from '#/model/images/photoLists'

const own = marketplacePath.vestiaire.getMarketplaceSpecificName

const originList = [
  { value: '1', label: 'Shop' },
  { value: '2', label: 'Comes from private sales, press sales, staff sales' },
  { value: '3', label: 'Bought on Vestiaire Collective' },
  { value: '4', label: 'Other (gift, etc.)' },
]

/**
 * rangeRight leaves out its end, hence the + 1, and counts downwards so that the latest year comes
 * first. In 2000 it would give 2000 down to 1900, which is 101 entries.
 */
const generateYears = () =>
  rangeRight(1900, new Date().getFullYear() + 1)
    .map(String)
    .map((year) => ({ value: year, label: year }))

export function AdditionalDetailsSection({ readonly }: { readonly: boolean }) {
  // The function is passed and not called, so React runs it for the first render only and the list
  // stays the same object afterwards.
  const [years] = useState(generateYears)
  // Read through the form, so the proof field becomes available as soon as a first photo is added.
  const hasPhotos = asPhotos(useFieldValue(photosPathOf('vestiaire'))).length > 0
  // `as const` keeps the type as the literal 'dropdown'; a plain string would not tell the field
  // kinds apart.
  const choice = { type: 'dropdown', readonly } as const

  return (
    <>
      <BaseItemSectionForm
        title="Additional Details (Private)"
        fieldsProps={[
          { ...choice, order: 203, label: 'Origin', name: own('origin'), options: originList },
          { ...choice, order: 204, label: 'Year of Purchase', name: own('yearOfPurchase'), options: years },
          { type: 'text', order: 205, label: 'Serial Number', name: own('serialNumber'), readonly },
        ]}
      />
      <FormField
        type="vestiaire.proofOfOrigin"
        order={206}
        label="Proof of Origin"
        name={own('proofOfOrigin')}
        marketplaceID="vestiaire"
        sectionTitle="Proof of Origin (Private)"
        sectionSubTitle="Mandatory for luxury brands"
        customInfoMessage="Mandatory for luxury brands. Certificate, invoice, serial number"
        customLabel="Select Photo"
        overrideMarketplaceLimit={1}
        disabled={!hasPhotos}
        readonly={readonly}
      />
    </>
  )
}
