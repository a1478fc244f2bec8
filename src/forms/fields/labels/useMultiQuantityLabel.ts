import { useEffect, useEffectEvent, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { asArray } from '#/forms/fields/dropdown/storedChoice'
import { useWriteField } from '#/forms/values/writeField'
import { defaultMQLabel } from '#/item/labels/defaultMQLabel'
import { labelNamed } from '#/item/labels/labelLists'
import { useLabelsActions, useLoadedLabels } from '#/item/labels/labelsContexts'
import { useLabelsAPI } from '#/item/labels/useLabelsAPI'
import { generalDetailsPath } from '#/model/fieldPaths'
import { isMultiQuantity } from '#/model/selectors/quantities'

const QUANTITY = generalDetailsPath('quantity')

/**
 * Gives the item the label "Multi Quantity" when the seller raises its quantity above one, and takes it away
 * when they lower it again. A quantity that arrives with the stored item changes nothing.
 */
export function useMultiQuantityLabel(isEnabled: boolean): void {
  const { getValues, subscribe } = useFormContext()
  const write = useWriteField()
  const labels = useLoadedLabels()
  const { setLabels } = useLabelsActions()
  const { saveMQLabel } = useLabelsAPI()
  const [isWanted, setWanted] = useState(false)
  // The seller may have renamed the built-in label, or made one of its name.
  const own =
    labels && (labels.find(({ id }) => id === defaultMQLabel.id) ?? labelNamed(labels, defaultMQLabel.name))

  const changeLabelsBasedOnQuantity = useEffectEvent((isMulti: boolean) => {
    const { id } = own ?? defaultMQLabel
    const carried = asArray(getValues('labels'))
    setWanted(isMulti)
    if (carried.includes(id) === isMulti) return
    write('labels', isMulti ? [...carried, id] : carried.filter((other) => other !== id))
  })

  useEffect(() => {
    if (!isEnabled) return
    let wasMulti = isMultiQuantity(getValues(QUANTITY))
    return subscribe({
      formState: { values: true },
      callback({ name }) {
        const isMulti = isMultiQuantity(getValues(QUANTITY))
        if (isMulti === wasMulti) return
        wasMulti = isMulti
        // A stored version arrives as a whole, without the name of a field.
        if (name === QUANTITY) changeLabelsBasedOnQuantity(isMulti)
      },
    })
  }, [isEnabled, getValues, subscribe])

  // Only once the labels are known: the seller's own copy must not be overwritten.
  useEffect(() => {
    if (!isWanted || !labels) return
    setWanted(false)
    if (own) return
    saveMQLabel()
    setLabels([...labels, defaultMQLabel])
  }, [isWanted, labels, own, saveMQLabel, setLabels])
}
