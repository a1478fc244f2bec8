import type { PopupViews } from '#/components/Popup/PopupViewProps'
import { AISuggestionsError, AttemptMessages, FormErrors } from './alertViews'
import { Confirm, ConfirmMarkAsNotListed } from './Confirm'
import { MoreActions } from './MoreActions'
import { MarkAsSoldMQAlert, MQEducational } from './multiQuantityViews'
import { DoneCopyingItem, Progress } from './Progress'
import { TooltipHelper } from './TooltipHelper'

export const popupViews: PopupViews = {
  formErrors: FormErrors,
  moreActions: MoreActions,
  listing: Progress,
  delisting: Progress,
  copyItem: Progress,
  confirmMarkAsNotListed: ConfirmMarkAsNotListed,
  markAsSoldMQAlert: MarkAsSoldMQAlert,
  attemptMsgs: AttemptMessages,
  confirm: Confirm,
  doneCopyingItem: DoneCopyingItem,
  tooltipHelper: TooltipHelper,
  mqEducational: MQEducational,
  aiSuggestionsError: AISuggestionsError,
}
