/*
 * Runs saving and deleting of a sale through one guarded runner, so that only one of them is under
 * way at a time and a failure leaves the form ready for another try. A save passes the stored item
 * to finish, which settles the detected sale, starts the follow-up work and leaves the screen. A
 * delete ends in the status 'deleted', which is shown for a moment before navigation. If a save
 * fails but its sale then appears on the item, the same finish runs without another press.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { SaleFormParams } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { handleException } from '#/core/errors/handleException'
import { useDelayed } from '#/core/hooks/useDelayed'
import { randomUUID } from '#/core/text/randomUUID'
import { useItemActions } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import type { Item } from '#/model/item/Item'
import type { MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import { itemAllSales } from '#/model/selectors/sales'
import { errorsPopup } from '#/screens/Item/actions/actionPopups'
import { useInAppReview } from '#/screens/Item/popups/useInAppReview'
import { useSaleDetectionAPI } from '#/screens/SaleDetection/store/useSaleDetectionAPI'
import { useAfterSale } from './useAfterSale'

const DONE_SHOWN_MS = 1000

export type SaleActions = ReturnType<typeof useSaleActions>

/** Saving and deleting, each with the way back. For the screen that holds the form's stack. */
export function useSaleActions(item: Item, params: SaleFormParams) {
  const { sale, source, formType, marketplaceID = 'general', salesOnCurrentMarketplace = 0 } = params
  const api = useItemAPI()
  const { clearError } = useItemActions()
  const navigation = useAppNavigation()
  const { dismissSale } = useSaleDetectionAPI()
  const analytics = useProductAnalytics()
  const afterSale = useAfterSale()
  const { announce } = usePopupActions()
  const { requestReviewIfNeeded } = useInAppReview()
  const [status, setStatus] = useState<'idle' | 'saving' | 'deleting' | 'deleted'>('idle')
  const [failure, setFailure] = useState<string>()
  // A second press can come before the buttons are drawn disabled.
  const isTaken = useRef(false)
  // However often a new sale is sent, and whatever is mended in between, it is this one.
  const [newSaleID] = useState(randomUUID)
  // Holds the item as it was on the first render, while the item argument may change later. Both
  // go to the API call.
  const [itemAtStart] = useState(item)
  const sent = useRef<MarkAsSoldValues>(undefined)

  async function run(doing: typeof status, work: () => Promise<void>) {
    if (isTaken.current) return
    isTaken.current = true
    setFailure(undefined)
    setStatus(doing)
    try {
      await work()
    } catch (error) {
      const { message } = handleException(error)
      // Only a failure frees the ref. After a success it stays taken, so no further save or delete
      // can start while the screen is being left.
      isTaken.current = false
      setStatus('idle')
      setFailure(message)
      clearError()
      if (!navigation.isFocused()) announce(errorsPopup('general', [message]), item.generalDetails.title)
    }
  }

  function finish(stored: Item, markAsSold: MarkAsSoldValues) {
    if (sale?.event_id) dismissSale(sale.event_id)
    // A sale with an id, edited by hand, skips the follow-up. A new sale has no id and gets it, as
    // does one with source 'saleEvent' or a form of type 'sale_detection'.
    const isCorrectionByHand = sale?.id && sale.source !== 'saleEvent' && formType !== 'sale_detection'
    if (!isCorrectionByHand) void afterSale(stored, markAsSold)
    if (navigation.isFocused()) navigation.goBack()
    requestReviewIfNeeded()
  }

  const save = (markAsSold: MarkAsSoldValues) =>
    run('saving', async () => {
      if (formType === 'sale_detection') analytics.track('Save Sale Details button clicked')
      // Set before the call, so that the values are still at hand if the call fails and
      // finishAfterAll needs them.
      sent.current = markAsSold
      const stored = await api.markAsSold({
        item,
        itemAtStart,
        marketplaceID: markAsSold.marketplaceID,
        formValues: { markAsSold },
        saleToEdit: sale,
        newSaleID,
        source,
        formType,
      })
      finish(stored, markAsSold)
    })

  // Only the answer was lost. The other listings must not wait for a second press.
  const isStoredAfterAll = Boolean(failure) && itemAllSales(item).some(({ id }) => id === newSaleID)
  // Going through run clears failure, which turns isStoredAfterAll false again, so the effect does
  // not repeat the finish.
  const finishAfterAll = useEffectEvent(() =>
    run('saving', async () => sent.current && finish(item, sent.current)),
  )
  useEffect(() => {
    if (isStoredAfterAll) finishAfterAll()
  }, [isStoredAfterAll])

  const remove = (place: string) =>
    run('deleting', async () => {
      await api.deleteItemSaleRecord({
        itemId: item.itemID,
        saleId: sale?.id ?? '',
        saleRecordSource: sale?.source,
        marketplaceID: place,
      })
      setStatus('deleted')
    })

  useDelayed(status === 'deleted', DONE_SHOWN_MS, () => {
    // With 2 sales on the marketplace one is left, so going back still makes sense. With 1, or the
    // default 0, the seller goes to the item or to the marketplace's form.
    if (salesOnCurrentMarketplace > 1) navigation.goBack()
    else if (marketplaceID === 'general') navigation.navigate('ItemHome')
    else navigation.navigate('MarketplaceForm', { marketplaceID })
  })

  return { status, failure, save, remove }
}
