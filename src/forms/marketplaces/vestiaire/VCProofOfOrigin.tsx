/*
 * Lets the seller choose the proof of origin from the photos already in the listing instead of
 * uploading another. The screen reads the listing's photos from the media state and the stored
 * proof from the field, and keeps the selection as a photo id until Confirm writes it and goes
 * back.
 */
import { cloneDeep } from 'es-toolkit'
import { useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { textFieldOf } from '#/core/errors/clientErrors'
import { asArray } from '#/forms/fields/dropdown/storedChoice'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { MediaField } from '#/forms/media/field/MediaField'
import type { MediaFieldProps } from '#/forms/media/field/MediaFieldProps'
import { photosPathOf } from '#/forms/media/photoPaths'
import { SelectablePhoto } from '#/forms/media/SelectablePhoto'
import { useMediaState } from '#/forms/media/store/mediaContexts'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'

/** Picks one of the listing's own photos. Nothing is stored before "Confirm". */
function ProofOfOriginScreen({ name }: MediaFieldProps) {
  const { goBack } = useAppNavigation()
  const write = useWriteField()
  const { media } = useMediaState(photosPathOf('vestiaire'))
  const [stored] = asArray(useFieldValue(name))
  // Starts from the stored proof. If that photo has since left the listing, no photo matches the
  // id, none is shown as selected and Confirm is disabled.
  const [selectedId, setSelectedId] = useState(textFieldOf(stored, 'id'))
  // A photo that is still uploading has no identifier.
  const selected = selectedId ? media.find(({ data }) => data?.id === selectedId) : undefined

  // Confirm is disabled without a selection, and a selected photo was found by its id, so `data`
  // exists here.
  function confirm() {
    // The field holds a list, even for one photo. The copy keeps later changes to the field's
    // value from reaching the photo in the media state.
    write(name, [cloneDeep(selected?.data)])
    goBack()
  }

  return (
    <Container scrollable fill gap="x4" paddingB="x4" testID="background-removal-screen">
      <Txt.Title>Select an Image as Proof of Origin</Txt.Title>
      <Container horizontal flexWrap="wrap" gap="x2">
        {media.map((photo, index) => (
          <SelectablePhoto
            key={photo.uid}
            media={photo}
            accessibilityLabel={`Photo ${index + 1}`}
            testID={`background-removal-image-${photo.uid}`}
            isSelected={photo === selected}
            onPress={() => setSelectedId(photo === selected ? undefined : photo.data?.id)}
          />
        ))}
      </Container>
      <Btn primary text="Confirm" disabled={!selected} onPress={confirm} />
    </Container>
  )
}

/**
 * The rest of the field, its view included, comes from `MediaField`; the later `Screen` key
 * replaces the one spread in before it.
 */
export const VCProofOfOrigin: IsolatedField<MediaFieldProps> = { ...MediaField, Screen: ProofOfOriginScreen }
