/*
 * Warns that no more labels can be created, and renders nothing until the labels state says that
 * the limit is reached.
 */
import { Alert } from '#/components/messages/Alert'
import { useLabelsState } from '#/item/labels/labelsContexts'
import { LABELS_LIMIT } from '#/item/labels/labelsState'

export function LabelsLimitAlert() {
  if (!useLabelsState().isLabelsLimitReached) return null
  return (
    <Alert
      warning
      testID="labels-limit-alert"
      text={`You are allowed to create only ${LABELS_LIMIT} unique Tralix Labels`}
    />
  )
}
