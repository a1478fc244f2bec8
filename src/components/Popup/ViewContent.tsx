import { type ComponentType, use, useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { Container } from '../BaseElements/Container'
import { Txt } from '../BaseElements/Txt'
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

/**
 * The open view: in the sheet, but for "done", which covers the screen. One `Modal` serves both: on iOS, one
 * that comes while another goes can leave a layer that takes every touch.
 */
export function ViewContent({ view, props = {} }: PopupRequest) {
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
    <Popup
      show
      view={view}
      tapShouldClose
      onClose={close}
      headerLeft={<Subject {...props} />}
      isCover={view === 'done'}
    >
      <View key={view} {...props} />
    </Popup>
  )
}
