/*
 * Draws the bottom bar of the sale form, with its notices, the main button and an optional
 * "Delete". Both buttons are disabled during a submission. Deleting takes two steps: the button
 * only opens a confirmation in the popup, and confirming there calls the handler.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { Alert } from '#/components/messages/Alert'
import { usePopupActions } from '#/components/Popup/popupContexts'

interface Props {
  text: string
  isSubmitting: boolean
  helperText?: string
  failure?: string
  onMarkAsSoldPress: () => void
  /** Without it there is no "Delete". */
  onDeleteSaleRecordPress?: () => void
}

/**
 * The two handlers stay together in "on". The help text and the failure do not exclude each other,
 * so both can be on show at once.
 */
export function FooterButton({ text, isSubmitting, helperText, failure, ...on }: Props) {
  const notice = (
    <>
      {helperText && <Alert blue iconName="info-circle" text={helperText} />}
      {failure && <Alert error text={failure} testID="markAsSold-failure" />}
    </>
  )
  return (
    <BottomBar notice={notice}>
      {on.onDeleteSaleRecordPress && (
        <DeleteButton disabled={isSubmitting} onDelete={on.onDeleteSaleRecordPress} />
      )}
      <Btn primary fill text={text} disabled={isSubmitting} onPress={on.onMarkAsSoldPress} />
    </BottomBar>
  )
}

function DeleteButton({ disabled, onDelete }: { disabled: boolean; onDelete: () => void }) {
  const { setView, removeView } = usePopupActions()

  function ask() {
    const content = (
      <Container gap="x3">
        <Txt.Title align="center">Delete sale record?</Txt.Title>
        <Alert warning text="Deleting sale records will affect your Analytics." />
      </Container>
    )
    function onConfirm() {
      // The confirmation is closed before the deletion starts. In the other order, removeView
      // could take away a view that onDelete had just opened.
      removeView()
      onDelete()
    }
    setView({ view: 'confirm', props: { content, actionText: 'Confirm', onConfirm } })
  }

  return <Btn outlinePrimary text="Delete" disabled={disabled} onPress={ask} />
}
