/*
 * Chooses the header's text from the state of the item: a placeholder until the form is ready, a
 * fixed text for an item without an ID, and otherwise the title in the form, which follows the
 * seller's edits after a short pause.
 */
import { debounce } from 'es-toolkit'
import { useEffect, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { useWindowDimensions } from 'react-native'
import { Txt } from '#/components/BaseElements/Txt'
import { asText } from '#/core/text/asText'
import { useItemState } from '#/item/store/itemContexts'
import { useIsFormReady } from './form/useFormFollowsItem'

const TITLE = 'generalDetails.title'
const SETTLE_TIME = 100
const NARROW_SCREEN = 320

/** Subscribes instead of watching, so that the headers are not drawn again by every key. */
function SettledTitle() {
  const { getValues, subscribe } = useFormContext()
  const [title, setTitle] = useState<unknown>(() => getValues(TITLE))

  useEffect(() => {
    // The value is read when the timer fires, so four keys less than 100 ms apart cause one update
    // with the final text. The cleanup cancels a pending timer, which would otherwise set the
    // state after unmounting.
    const callback = debounce(() => setTitle(getValues(TITLE)), SETTLE_TIME)
    const unsubscribe = subscribe({ name: TITLE, formState: { values: true }, callback })
    return () => {
      unsubscribe()
      callback.cancel()
    }
  }, [getValues, subscribe])

  return asText(title).trim() || 'Item'
}

function TitleText() {
  const { item, error } = useItemState()
  // If loading failed before the form was ready, the header must not go on saying that it loads.
  if (!useIsFormReady()) return error ? 'Item' : 'Loading ...'
  return item?.itemID ? <SettledTitle /> : 'New Item'
}

export function ItemTitle() {
  const { width } = useWindowDimensions()
  return (
    <Txt.Caption
      role="heading"
      align="center"
      numberOfLines={1}
      maxWidth={width <= NARROW_SCREEN ? 150 : 190}
      testID="item-screen-title"
    >
      <TitleText />
    </Txt.Caption>
  )
}
