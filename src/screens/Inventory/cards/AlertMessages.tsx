/*
 * Lays its children in a scrollable sheet while the owner says it is visible. It keeps no state:
 * the close button and the backdrop both ask the owner to hide it.
 */
import type { ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'

interface Props {
  visible: boolean
  setVisible: (visible: boolean) => void
  children: ReactNode
}

/** The sheet in which a card says what has no room on it. */
export function AlertMessages({ visible, setVisible, children }: Props) {
  // Hiding unmounts the children, so their own state starts afresh at the next opening.
  if (!visible) return null
  const close = () => setVisible(false)
  return (
    <OverlayView testID="alert-messages-container" onBackdropPress={close}>
      <CloseBtn onPress={close} />
      <Container scrollable padding="x4" paddingB="x8" gap="x4">
        {children}
      </Container>
    </OverlayView>
  )
}
