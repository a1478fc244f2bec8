/*
 * Gathers the popup views into one map, keyed by the name that a request carries in `view`. The
 * map reaches the popup through PopupViewsContext, and the provider draws the component found
 * under the name.
 */
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import type { PopupViews } from '#/components/Popup/PopupViewProps'
import { AnalyticsInfo } from '../Analytics/popups/AnalyticsInfo'
import { DateOptions } from '../Analytics/popups/DateOptions'
import { AISuggestionsError, AttemptMessages, FormErrors } from './alertViews'
import { Confirm, ConfirmMarkAsNotListed } from './Confirm'
import { ConfirmDelist } from './ConfirmDelist'
import { ConfirmDeleteLabel, LabelManagerActions } from './labelViews'
import { MarkAsListed } from './MarkAsListed'
import { MoreActions } from './MoreActions'
import { MarkAsSoldMQAlert, MQEducational } from './multiQuantityViews'
import { NotConnected } from './NotConnected'
import { DoneCopyingItem, Progress } from './Progress'
import { TooltipHelper } from './TooltipHelper'

/**
 * The type ties each name to a component that accepts its props. Listing, delisting and copying
 * share Progress, which tells them apart by its `action` text and not by the key, so a change to
 * it affects all three.
 */
export const popupViews: PopupViews = {
  notConnected: NotConnected,
  formErrors: FormErrors,
  moreActions: MoreActions,
  markAsListed: MarkAsListed,
  listing: Progress,
  delisting: Progress,
  copyItem: Progress,
  confirmDelist: ConfirmDelist,
  confirmMarkAsNotListed: ConfirmMarkAsNotListed,
  markAsSoldMQAlert: MarkAsSoldMQAlert,
  attemptMsgs: AttemptMessages,
  confirm: Confirm,
  done: LoadingSaved,
  doneCopyingItem: DoneCopyingItem,
  labelManagerActions: LabelManagerActions,
  confirmDeleteLabel: ConfirmDeleteLabel,
  dateOptions: DateOptions,
  analyticsInfo: AnalyticsInfo,
  tooltipHelper: TooltipHelper,
  mqEducational: MQEducational,
  aiSuggestionsError: AISuggestionsError,
}
