import { cloneDeep, debounce, isEqual } from 'es-toolkit'
import { useLayoutEffect, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { splitKeyedPath } from '#/forms/values/keyedPath'
import { readField } from '#/forms/values/readField'

/** Soon enough for the glimpse of the form that a swipe back gives. */
const PAUSE_IN_TYPING = 500

/** `useFieldValue` for a row that is typed into: while its editor covers it, it is not drawn at every key. */
export function useRowValue(name: string): unknown {
  const { getValues, subscribe } = useFormContext()
  const navigation = useAppNavigation()
  const [value, setValue] = useState(() => cloneDeep(readField({ getValues }, name)))

  useLayoutEffect(() => {
    function update() {
      const next = cloneDeep(readField({ getValues }, name))
      setValue((shown: unknown) => (isEqual(shown, next) ? shown : next))
    }
    const updateLater = debounce(update, PAUSE_IN_TYPING)
    const callback = () => (navigation.isFocused() ? update() : updateLater())
    const stops = [
      subscribe({ name: splitKeyedPath(name).path, formState: { values: true }, callback }),
      navigation.addListener('focus', update),
      updateLater.cancel,
    ]
    update()
    return () => {
      for (const stop of stops) stop()
    }
  }, [name, getValues, subscribe, navigation])

  return value
}
