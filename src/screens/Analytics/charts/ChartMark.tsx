import { type ClickableProps, ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useDetailWords } from '../popups/useDetailWords'

/** A point, slice or bar: it is named by its figures, and a press shows them. */
export function ChartMark({ info, ...props }: ClickableProps & { info: PopupViewProps<'analyticsInfo'> }) {
  const { setView } = usePopupActions()
  const rows = info.labels.map(useDetailWords()).map(({ name, figures }) => `${name} ${figures}`)
  return (
    <ClickableViewComponent
      aria-label={[info.title ?? [], rows].flat().join(', ')}
      onPress={() => setView({ view: 'analyticsInfo', props: info })}
      {...props}
    />
  )
}
