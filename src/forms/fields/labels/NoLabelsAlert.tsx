import { Alert } from '#/components/messages/Alert'
import { LABEL_SELECTOR } from '#/item/labels/labelLimits'
import { useLoadedLabels } from '#/item/labels/labelsContexts'

/** Tells what labels are for, to a seller who is known to have none. */
export function NoLabelsAlert() {
  if (useLoadedLabels()?.length !== 0) return null
  return <Alert blue iconName="alert-circle" text={LABEL_SELECTOR.noLabelsAlert} />
}
