import type { ComponentType, ReactNode } from 'react'
import type { UserLabel } from '#/model/UserLabel'
import type { LabelLook } from '../messages/Label'

/** What the sheet itself reads of any view's properties. */
export interface PopupHeaderProps {
  marketplaceID?: string
  showLogo?: boolean
  headerTitle?: string
  label?: LabelLook
  /** Called when the seller closes the sheet, not by `removeView`. */
  onClose?: () => void
}

export interface MarkedListing {
  listingURL: string
  listingID: string
}

export type ItemActionName =
  | 'markAsListed'
  | 'markAsNotListed'
  | 'markAsSold'
  | 'viewListing'
  | 'createTemplate'
  | 'delistAll'
  | 'delist'
  | 'listItemAction'
  | 'delistRelist'
  | 'relistItemAction'
  | 'copyItemAction'

export type ItemActions = {
  [Name in ItemActionName]?: (
    input: Name extends 'markAsListed' ? MarkedListing : { source: 'item_form' },
  ) => unknown
}

interface Progress {
  action: string
  description?: string
  showInventoryButton?: boolean
}

/** One row of the figures behind a point, slice or bar. */
export interface ChartDetail {
  /** A place of sale, shown by its name, or a caption. */
  key: string
  /** The key is a text such as a brand, whose spelling must stay. */
  verbatim?: boolean
  color?: string
  value: number
  type: 'price' | 'items'
  secondaryValue?: string
}

type NoProps = Record<never, never>

/** Every view of the sheet with its properties. Its component is entered in `screens/Popups/popupViews`. */
interface OwnProps {
  notConnected: { marketplaceID: string; messageIfNotConnected: string }
  formErrors: { errors: readonly { message: string; name?: string }[] }
  moreActions: {
    marketplaceID: string
    actions: ItemActions
    disabledActions?: readonly ItemActionName[]
    status?: string
  }
  markAsListed: { marketplaceID: string; dispatch: (listing: MarkedListing) => unknown }
  listing: Progress
  delisting: Progress
  copyItem: Progress
  confirmDelist: { marketplaceID: string; onDelist: () => void }
  confirmMarkAsNotListed: { onConfirm: () => void }
  markAsSoldMQAlert: NoProps
  attemptMsgs: { marketplaceID: string; messages: readonly { type?: string; message: string }[] }
  confirm: {
    content?: ReactNode
    actionText: string
    showCheckbox?: boolean
    onConfirm: (checked: boolean) => void
  }
  labelManagerActions: { label: UserLabel; counter?: number; dispatch: (label: { id: string }) => void }
  confirmDeleteLabel: { content: string; actionText: string; onConfirm: () => void }
  doneCopyingItem: NoProps
  dateOptions: { calendarView: boolean }
  analyticsInfo: { title?: string; labels: readonly ChartDetail[] }
  tooltipHelper: { text: ReactNode }
  mqEducational: NoProps
  done: { text?: string }
  aiSuggestionsError: { title: string; message: string; actionText?: string; onRetry: () => void }
}

type PopupViewName = keyof OwnProps

export type PopupViewProps<Name extends PopupViewName> = OwnProps[Name] & PopupHeaderProps

/** A view with its properties, which may be left out where none is needed. */
export type PopupRequest = {
  [Name in PopupViewName]: NoProps extends OwnProps[Name]
    ? { view: Name; props?: PopupViewProps<Name> }
    : { view: Name; props: PopupViewProps<Name> }
}[PopupViewName]

export type PopupViews = { [Name in PopupViewName]?: ComponentType<PopupViewProps<Name>> }
