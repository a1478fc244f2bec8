/*
 * Draws the optional message of an offer, with a link beside "Save" that adds or removes the
 * input. The text lives in the form under `message`; only whether the input is shown is local
 * state.
 */
import { useState } from 'react'
import { useController } from 'react-hook-form'
import { Input } from '#/components/inputs/Input'
import { LinkButton } from '#/components/inputs/LinkButton'
import { SkeletonAnimated } from '#/components/loaders/SkeletonAnimated'
import { sizes } from '#/components/theme'
import { asText } from '#/core/text/asText'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'
import { SaveRow } from './SaveRow'

/** A message that is there is always shown, and hiding it empties it: none goes out unseen. */
export function OfferMessageField() {
  const isLoading = useSendOffersState(sendOfferSelectors.defaultValues.isLoading)
  const { field, fieldState } = useController({ name: 'message', defaultValue: '' })
  const message = asText(field.value)
  const [isShown, setIsShown] = useState(false)
  // Set during render, so that React renders again before it paints, and a message that arrives
  // with the defaults is never hidden for a frame. The `!isShown` check stops this from looping.
  if (message && !isShown) setIsShown(true)

  function toggle() {
    // The text has to go along with the input: with 'Hi' left in the form, the check above would
    // show the input again at once.
    if (isShown) field.onChange('')
    setIsShown(!isShown)
  }

  return (
    <>
      {isShown && !isLoading && (
        <Input
          label="Message"
          multiline
          numberOfLines={3}
          testID="message-input"
          value={message}
          error={fieldState.error?.message}
          onChangeText={field.onChange}
        />
      )}
      <SaveRow>
        {isLoading ? (
          <SkeletonAnimated height={sizes.x12} />
        ) : (
          <LinkButton
            text={isShown ? 'Remove Message' : 'Add Message'}
            alignSelf="flex-start"
            onPress={toggle}
          />
        )}
      </SaveRow>
    </>
  )
}
