import type { RouteProp } from '@react-navigation/native'
import type { StoredItem } from '#/model/item/Item'
import type { MarkAsSoldFormType } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'
import type { UserLabel } from '#/model/UserLabel'

/** Names the screen to open inside a route that holds a navigator. */
interface Nested {
  screen?: RouteName
  params?: object
}

interface OfMarketplace {
  marketplaceID: string
}

interface OfPhoto {
  fieldName: string
  mediaUID: string
}

export interface SaleFormParams {
  formType?: MarkAsSoldFormType
  /** The place of a new sale. For an edited one, that of the list that it was in, which may be "general". */
  marketplaceID?: string
  editMode?: boolean
  sale?: SaleRecord
  salesOnCurrentMarketplace?: number
  source?: string
  /** Of a detected sale. The form finds the item's record by the event, also where `sale` is not known. */
  itemID?: string
  eventId?: string
  previewImg?: string
}

/** Every route of the app with its parameters. */
export type RouteParams = {
  Login: undefined
  Register: undefined
  UpdateScreen: undefined

  UserLobby: undefined
  Onboarding: { apiOnly?: boolean } | undefined
  Welcome: undefined
  AuthenticatedStack: Nested | undefined

  MarketplaceConnections: undefined
  MarketplaceConnection: OfMarketplace
  MarketplaceConnectionSettings: OfMarketplace

  Inventory: Nested | undefined
  InventoryHome: { refresh?: boolean; labelToFilter?: string[] } | undefined
  TralixLabels: undefined

  SendOffers: Nested | undefined
  SendOffersHome: undefined
  SendOffersByMarketplace: undefined
  SendOffersByMarketplaceField: { fieldName: 'discountShipping' | 'offerPriceBasedOn' }
  OffersStatusByMarketplace: undefined

  Item:
    | (Nested & {
        /** Without it the item is a new one. */
        itemID?: string
        newItem?: boolean
        title?: string
        templateID?: string
        refreshInventory?: boolean
        fromSaleDetection?: boolean
        fromAISuggestions?: boolean
        fromWelcome?: boolean
      })
    | undefined
  ItemHome: undefined
  MarketplaceFormSelector: undefined
  MarketplaceForm: OfMarketplace
  AISuggestionMediaSelector: undefined
  ImageEditor: OfPhoto
  ImagePreview: OfPhoto
  BackgroundRemoval: { fieldName: string }
  TemplateSelector: undefined
  TemplateFormRouter: { item: StoredItem } | undefined
  TemplateForm: undefined
  /** The editor of one field. The rest of the field's entry waits in `useOpenedFields`. */
  Field: { type: string; name: string; label?: string; order?: number }

  MarkAsSold: SaleFormParams | undefined
  MarkAsSoldHome: undefined
  SaleDetails: OfMarketplace
  SaleDetection: Nested | undefined
  SaleDetectionHome: undefined
  SaleDetectionDetails: SaleFormParams | undefined

  Import: undefined

  Settings: Nested | undefined
  SettingsHome: undefined
  AccountPreferences: undefined
  /** A route of the settings while the offers have the second tab, and otherwise that tab. */
  Analytics: undefined
  AnalyticsHome: undefined
  AnalyticsLabelsFilter: undefined
  Labels: undefined
  LabelManager: { resetSearch?: boolean } | undefined
  /** A label to edit, or the name with which a new one starts. */
  LabelForm: { label?: Partial<UserLabel> } | undefined
  Templates: undefined
  TemplatesHome: undefined
}

export type RouteName = keyof RouteParams

/** What a navigator hands to the screen of a route. */
export interface ScreenProps<Name extends RouteName> {
  route: RouteProp<RouteParams, Name>
}

/**
 * The routes inside each route that holds a navigator, by which `navigate` finds a screen whose navigator
 * is not mounted yet. A route needs an entry only if it is opened from outside its navigator.
 */
export const nestedRoutes: Partial<Record<string, readonly string[]>> = {
  AuthenticatedStack: ['Inventory', 'Item', 'Import', 'Settings', 'SaleDetection'],
  Inventory: ['InventoryHome'],
  Settings: ['SettingsHome', 'MarketplaceConnectionSettings', 'AccountPreferences'],
} satisfies { [Name in RouteName]?: RouteName[] }
