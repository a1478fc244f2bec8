import { type ComponentType, use, useEffect } from 'react'
import { Modal } from 'react-native'
import { Logger } from '#/core/context/Logger'
import { Container } from '../BaseElements/Container'
import { Txt } from '../BaseElements/Txt'
import { LoadingSaved } from '../loaders/LoadingSaved'
import { Label } from '../messages/Label'
import { MarketplaceLogo } from '../pictures/MarketplaceLogo'
import { Popup } from './Popup'
import type { PopupHeaderProps, PopupRequest } from './PopupViewProps'
import { PopupViewsContext, usePopupActions } from './popupContexts'

function Subject({ label, marketplaceID, showLogo, headerTitle }: PopupHeaderProps) {
  if (label) return <Label label={label} />
  return (
    <Container fill horizontal alignItems="center" gap="x3">
      {marketplaceID && showLogo ? <MarketplaceLogo marketplaceID={marketplaceID} /> : null}
      {headerTitle ? (
        <Txt bold fill numberOfLines={2}>
          {headerTitle}
        </Txt>
      ) : null}
    </Container>
  )
}

function Sheet({ view, props = {} }: PopupRequest) {
  const { removeView } = usePopupActions()
  // `PopupRequest` pairs each name with its properties, which the compiler loses sight of in a look-up.
  const View = use(PopupViewsContext)[view] as ComponentType<PopupHeaderProps> | undefined

  useEffect(() => {
    if (!View) Logger().extend('Popup').warn(`Unknown popup view: ${view}`)
  }, [View, view])

  const close = () => {
    props.onClose?.()
    removeView()
  }

  if (!View) return null
  return (
    <Popup show tapShouldClose onClose={close} headerLeft={<Subject {...props} />}>
      <View key={view} {...props} />
    </Popup>
  )
}

/** The open view: in the sheet, but for "done", which covers the screen until its caller removes it. */
export function ViewContent(request: PopupRequest) {
  if (request.view !== 'done') return <Sheet {...request} />
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent aria-label="Done">
      <LoadingSaved text={request.props?.text} />
    </Modal>
  )
}
