import { usePopupActions } from '#/components/Popup/popupContexts'
import { useMQEducationalModal } from '#/core/session/useMQEducationalModal'
import { useItemSelectors } from '#/item/store/itemContexts'

/** Gives a function that explains multi-quantity items at the seller's first one, and says whether it did. */
export function useShowMQModalIfNeeded(): () => boolean {
  const { isMQItem } = useItemSelectors()
  const { announce } = usePopupActions()
  const { state, data, setSeen } = useMQEducationalModal()

  return () => {
    if (!isMQItem() || state !== 'loaded' || data.is_seen) return false
    announce({ view: 'mqEducational' })
    setSeen()
    return true
  }
}
