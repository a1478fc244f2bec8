import { Alert } from '#/components/messages/Alert'
import { useItemState } from '#/item/store/itemContexts'

/** Why the open item could not be saved, or that it is gone. It belongs above every save button. */
export function SaveFailure() {
  const { error } = useItemState()
  return error ? <Alert error text={error.message} testID="save-failure" /> : null
}
