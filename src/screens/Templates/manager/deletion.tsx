/*
 * Asks before a template is deleted and then reports how the deletion goes. The two components
 * share no props: DeletePopUp starts the call through the templates API, and DeletionStatus reads
 * progress and errors from the store.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { Alert } from '#/components/messages/Alert'
import { Popup } from '#/components/Popup/Popup'
import { colors } from '#/components/theme'
import { useDelayed } from '#/core/hooks/useDelayed'
import type { ItemTemplate } from '#/item/templates/ItemTemplate'
import { useTemplatesSelectors } from '#/item/templates/templatesContexts'
import { useTemplatesAPI } from '#/item/templates/useTemplatesAPI'

const CONFIRMATION_MS = 500

export function DeletePopUp({ template, onClose }: { template: ItemTemplate; onClose: () => void }) {
  const templatesAPI = useTemplatesAPI()

  function proceed() {
    // Closes the confirmation at once instead of waiting for the result, so it does not stay open
    // beside the spinner.
    onClose()
    void templatesAPI.delete(template.id)
  }

  return (
    <Popup show tapShouldClose onClose={onClose}>
      <Container gap="x2">
        <Txt.Title align="center">Are you sure you want to delete this template?</Txt.Title>
        <Txt align="center" color={colors.blackLightPlus1}>
          You won’t be able to recover <Txt bold>{template.name}</Txt> once it’s deleted.
        </Txt>
      </Container>
      <Btn primary text="Yes, proceed" onPress={proceed} />
    </Popup>
  )
}

export function DeletionStatus() {
  const { resetDeleteStatus } = useTemplatesAPI()
  const { status, error } = useTemplatesSelectors().deleting()

  // Clears the success notice after 500 ms. The hook has to stay above the early returns, because
  // React needs the same hooks on each render.
  useDelayed(status === 'success', CONFIRMATION_MS, resetDeleteStatus)

  if (status === 'deleting') return <LoadingSpinner text="deleting" />
  if (status === 'success') return <LoadingSaved text="deleted" />
  // Covers the remaining statuses: the popup is hidden unless there is an error, and closing it
  // resets the deletion status.
  return (
    <Popup show={Boolean(error)} tapShouldClose onClose={resetDeleteStatus}>
      <Alert error text={error?.message} />
    </Popup>
  )
}
