import type { ReactNode } from 'react'
import { Container } from '../BaseElements/Container'
import { CloseBtn } from './CloseBtn'
import { OverlayView } from './OverlayView'

interface Props {
  show: boolean
  /** Names what the sheet shows, if that changes while it is open. */
  view?: string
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
  view,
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
      view={view}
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
