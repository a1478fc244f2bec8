/*
 * Adds Vestiaire's photo rules to the media section: an alert naming the required order, and a
 * checkbox by which the seller vouches for the photos. The order comes from the properties of the
 * current draft. The tick and the photo field are kept in step both ways: changed photos remove
 * the tick, and a tick removes the matching error from the photos.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { useFormContext } from 'react-hook-form'
import { Alert } from '#/components/messages/Alert'
import { useLookup } from '#/core/hooks/useLookup'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { asText } from '#/core/text/asText'
import { FormCheckbox } from '#/forms/fields/checkbox/FormCheckbox'
import { photosPathOf } from '#/forms/media/photoPaths'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { draftIdPath } from '#/marketplaces/adapters/vestiaire/drafts'
import { getItemProperties } from '#/marketplaces/adapters/vestiaire/itemProperties'
import { useLiveSession } from '#/marketplaces/connections/useMarketplaceSession'
import { asPhotos } from '#/model/images/photoLists'

const PHOTOS = photosPathOf('vestiaire')
const TICK = 'listings.vestiaire.marketplaceSpecifics.extraInfo.myPhotosMeetRequirements'

const STRICT = 'Vestiaire Collective has strict photo requirements by item.'

export function VestiaireMediaExtraComponent() {
  const order = usePhotoOrderText()
  useTickFollowsPhotos()
  return (
    <>
      <Alert warning text={order ? `${STRICT} Please upload the photos in this order: ${order}.` : STRICT} />
      <FormCheckbox name={TICK} label="My photos meet the Vestiaire Collective requirements" />
    </>
  )
}

/**
 * Joins the conditions that the draft asks for into one text, in the order received. It is
 * `undefined` without a session or draft, while loading and after a failure, and empty for an
 * empty list; the alert then shows the general sentence alone.
 */
function usePhotoOrderText() {
  const apiClient = useApiClient()
  const session = useLiveSession('vestiaire')
  const draftId = asText(useFieldValue(draftIdPath))
  const { answer } = useLookup(
    session && draftId ? () => getItemProperties({ apiClient }, session, draftId) : undefined,
    draftId,
  )
  return answer?.photoInfo.map(({ condition }) => condition).join(', ')
}

/** The tick vouches for the photos as they were when it was set. */
function useTickFollowsPhotos() {
  const { getFieldState, clearErrors } = useFormContext()
  const write = useWriteField()
  const isTicked = Boolean(useFieldValue(TICK))
  // Compared as text, so a new array with the same photos leaves the tick alone, while an added,
  // removed or reordered photo changes the string.
  const photos = JSON.stringify(asPhotos(useFieldValue(PHOTOS)))
  // Starts with the photos of the first render, so opening the form does not remove a stored tick.
  const seen = useRef(photos)

  const untick = useEffectEvent(() => isTicked && write(TICK, false))
  useEffect(() => {
    if (photos !== seen.current) untick()
    seen.current = photos
  }, [photos])

  // Clears the photo error only if its message mentions the requirements; an error about something
  // else stays although the box is ticked.
  useEffect(() => {
    if (isTicked && /requirements/i.test(getFieldState(PHOTOS).error?.message ?? '')) clearErrors(PHOTOS)
  }, [isTicked, getFieldState, clearErrors])
}
