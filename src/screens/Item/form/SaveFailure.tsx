import { Alert } from '#/components/messages/Alert'
import { useItemState } from '#/item/store/itemContexts'

/** Belongs into the `notice` of every bar that holds the save button. */
export function SaveFailure() {
  const { error } = useItemState()
  return error ? <Alert error text={error.message} testID="save-failure" /> : null
}
