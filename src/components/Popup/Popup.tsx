import type { ReactNode } from 'react'
import { Container } from '../BaseElements/Container'
import { CloseBtn } from './CloseBtn'
import { OverlayView } from './OverlayView'

interface Props {
  show: boolean
  tapShouldClose?: boolean
  onClose: () => void
  headerLeft?: ReactNode
  /** False for content that scrolls by itself, such as a list. */
  scrollable?: boolean
  /** The children cover the screen in place of the sheet. */
  isCover?: boolean
  children: ReactNode
}

export function Popup({
  show,
  tapShouldClose,
  onClose,
  headerLeft,
  scrollable = true,
  isCover,
  children,
}: Props) {
  if (!show) return null
  return (
    <OverlayView
      onBackdropPress={tapShouldClose ? onClose : undefined}
      cover={isCover ? children : undefined}
      testID="popup"
    >
      <CloseBtn onPress={onClose} left={headerLeft} rule={false} />
      <Container
        scrollable={scrollable}
        tabIndex={scrollable ? 0 : undefined}
        flexShrink={1}
        paddingH="x4"
        paddingB="x6"
        gap="x4"
      >
        {children}
      </Container>
    </OverlayView>
  )
}
