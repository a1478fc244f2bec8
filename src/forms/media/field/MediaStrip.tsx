/*
 * Draws the compact card that stands for a photo field inside a form. `useFieldRow` supplies the
 * error, the lock and the `open` action, while the media store supplies the photos and their
 * loading status. The card shows the first few thumbnails and counts the rest, or invites the user
 * to add photos once the field is known to be empty. Below it come the same failure and limit
 * messages as on the full screen.
 */
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors } from '#/components/theme'
import { FormSectionTitle } from '#/forms/frame/FormSection'
import { useFieldRow } from '#/forms/frame/useFieldRow'
import { useMediaState } from '../store/mediaContexts'
import { ImagePreview, THUMBNAIL_SIDE } from './ImagePreview'
import { type MediaFieldProps, photoLimitOf } from './MediaFieldProps'
import { PhotoFailures, WarningMsg } from './notices'
import { useInitializeMediaField } from './useInitializeMediaField'

/**
 * Thumbnails drawn in the card. With 6 photos it shows 4 and then "(+2 More)"; with exactly 4
 * there is no such text.
 */
const SHOWN = 4

/**
 * Takes the place of the thumbnails in an empty field. The dashed box has the side of a thumbnail,
 * so the row keeps its height when the first photo arrives.
 */
function Invitation({ label, color }: { label: string; color: string }) {
  return (
    <>
      <Container
        centered
        width={THUMBNAIL_SIDE}
        height={THUMBNAIL_SIDE}
        marginR="x2"
        borderRadius={borderRadius.medium}
        borderWidth={1}
        borderColor={color}
        style={{ borderStyle: 'dashed' }}
      >
        <Icon name="camera" size={24} color={color} />
      </Container>
      <Txt bold fill color={color}>
        {label}
      </Txt>
    </>
  )
}

/** The first photos of a field, in its form. */
export function MediaStrip(props: MediaFieldProps) {
  const { name, isLoading, marketplaceID, sectionTitle = 'Item Photos', sectionSubTitle } = props
  const limit = photoLimitOf(props)
  // A custom label wins. Otherwise the limit picks the wording, so a limit of 1 gives "Add Photo".
  // The label also names the chevron for assistive tools and goes to `useFieldRow`.
  const label = props.customLabel ?? (limit > 1 ? 'Add Photos' : 'Add Photo')
  const { open, error, isLocked } = useFieldRow({ ...props, label })
  const { status, media } = useMediaState(name)
  // The full screen makes the same call. Whichever is shown first fills the field, because the
  // hook acts only while the field's status is 'idle'.
  useInitializeMediaField(name)

  // The error is tested before the lock, so a locked field with an error still looks like an
  // error, although it cannot be pressed. `fill` is the card's background; `ink` colours the
  // invitation, and the chevron only when there is an error.
  const [fill, ink] = error
    ? [colors.errorLightP1, colors.error]
    : isLocked
      ? [colors.grayLightPlus1, colors.grayDark]
      : [colors.white, colors.primary]

  return (
    <Container gap="x2">
      {/* All of the card can be pressed. For assistive tools the chevron is the button. */}
      <ClickableViewComponent
        role="group"
        accessible={false}
        tabIndex={-1}
        testID={name}
        disabled={isLocked}
        onPress={open}
        padding="x3"
        gap="x3"
        backgroundColor={fill}
        borderRadius={borderRadius.base}
      >
        <Container horizontal alignItems="center">
          <Container fill>
            <FormSectionTitle marginT="zero">{sectionTitle}</FormSectionTitle>
            {sectionSubTitle ? <Txt.Hint>{sectionSubTitle}</Txt.Hint> : null}
          </Container>
          {isLoading && (
            <Txt color={colors.blackLightPlus1} marginR="x1" testID={`${name}-loading`}>
              Loading...
            </Txt>
          )}
          {!isLocked && (
            <Icon
              name="chevron-right"
              size={16}
              color={error ? ink : colors.blackLightPlus1}
              accessibilityLabel={`${label} View`}
              onPress={open}
            />
          )}
        </Container>
        <Container
          testID="media-container"
          horizontal
          alignItems="center"
          gap="x1"
          minHeight={THUMBNAIL_SIDE}
        >
          {media.slice(0, SHOWN).map((photo, index) => (
            <ImagePreview key={photo.uid} media={photo} isOverLimit={index >= limit} />
          ))}
          {media.length > SHOWN && (
            <Txt.Hint flexShrink={0} marginL="x1" testID={`${name}-plus-more`}>
              (+{media.length - SHOWN} More)
            </Txt.Hint>
          )}
          {media.length === 0 && status === 'loaded' && <Invitation label={label} color={ink} />}
        </Container>
        {error ? <Txt.BoldError testID={`${name}-error-text`}>{error}</Txt.BoldError> : null}
      </ClickableViewComponent>
      <PhotoFailures media={media} />
      <WarningMsg imagesLength={media.length} marketplaceID={marketplaceID} />
    </Container>
  )
}
