/*
 * Opens the sale form once its item has been loaded, and hosts the form's screens. Until then
 * Waiting shows the header with a spinner or a failure that can be retried. The item and its sale
 * are then captured once, and SaleStack builds the form from them around a small navigator, so
 * that the form and the "Field" screen share one form context. Later changes to the item still
 * arrive as a prop, but the sale being edited stays the captured one.
 */
import { useState } from 'react'
import { FormProvider } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { Page } from '#/components/layout/Page'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { FailedState } from '#/components/messages/FailedState'
import { createBackButton } from '#/components/navigation/createBackButton'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Header } from '#/components/navigation/Header'
import type { SaleFormParams } from '#/components/navigation/RouteParams'
import { Stack } from '#/components/navigation/Stack'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { FieldRouter } from '#/forms/FieldRouter'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { Item } from '#/model/item/Item'
import type { MarkAsSoldFormType } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { itemAllSales } from '#/model/selectors/sales'
import { useLoadAttempt } from '#/screens/Item/form/useLoadAttempt'
import { printDay } from '../printDay'
import { MarkAsSold } from './MarkAsSold'
import { useMarkAsSoldForm } from './useMarkAsSoldForm'
import { useSaleActions } from './useSaleActions'

const TITLES: Record<MarkAsSoldFormType, string> = {
  new: 'Mark as Sold',
  edit: 'Sale Details',
  sale_detection: 'Sale Detection / Sale Details',
}

/**
 * A detected sale leads back to the list of detected sales, the other types one step back. The
 * trim removes the space that is left over when the day prints as nothing.
 */
function useHeader({ formType = 'new', sale }: SaleFormParams) {
  const { navigate, goBack } = useAppNavigation()
  const onPress = formType === 'sale_detection' ? () => navigate('SaleDetectionHome') : goBack
  return {
    title: `${TITLES[formType]} ${printDay(sale?.date_sold)}`.trim(),
    headerLeft: createBackButton({ forceAllowGoBack: true, onPress }),
  }
}

/** The list of detected sales may not have seen the item yet. An event without a record gets a new one. */
function saleOf(
  item: Item,
  { sale, eventId = sale?.event_id, formType }: SaleFormParams,
): SaleRecord | undefined {
  // Outside sale detection, or without any event ID, the given sale is used as it is. Otherwise
  // the item's own record wins over the given one, and if the item has none, the result holds just
  // the event ID.
  if (formType !== 'sale_detection' || !eventId) return sale
  return itemAllSales(item).find(({ event_id }) => event_id === eventId) ?? { event_id: eventId }
}

/** The form starts from the item as it is loaded, with the edits that were saved on the way here. */
export function MarkAsSoldScreen(params: SaleFormParams) {
  const store = useItemSelectors()
  const item = store.item()
  const [opened, setOpened] = useState<{ item: Item; sale?: SaleRecord }>()
  // React allows a component to set its own state while rendering, and then renders it again at
  // once. The check of "opened" keeps this from looping and makes the capture happen a single
  // time, so later updates of the store do not replace the sale under the seller's edits.
  if (!opened && item && store.isReady()) setOpened({ item, sale: saleOf(item, params) })
  if (!opened) return <Waiting {...params} />

  // "general" stands for all marketplaces, so the form gets no place from it.
  const place = params.marketplaceID === 'general' ? undefined : params.marketplaceID
  // The current item is preferred, and the captured one keeps the form open if the store no longer
  // has any.
  return <SaleStack item={item ?? opened.item} params={{ ...params, sale: opened.sale }} place={place} />
}

function Waiting(params: SaleFormParams) {
  const { title, headerLeft } = useHeader(params)
  const { error } = useItemSelectors().root()
  const { retry } = useLoadAttempt()
  // The header is drawn here as well, so the seller can go back while the item loads or after it
  // has failed. An error and the spinner exclude each other.
  return (
    <Container fill>
      <Header title={title} left={headerLeft({})} />
      <Container fill>
        <Page>{error && <FailedState message={error.message} onRetry={retry} />}</Page>
        {/* The editor covers its screens itself while it saves. */}
        {!error && params.formType === 'sale_detection' && <LoadingSpinner />}
      </Container>
    </Container>
  )
}

function SaleStack({ item, params, place }: { item: Item; params: SaleFormParams; place?: string }) {
  // Form and actions are created above the navigator, so they belong to both of its screens and
  // not to one of them.
  const form = useMarkAsSoldForm(item, place, params.sale)
  const actions = useSaleActions(item, params)
  const header = useHeader(params)

  // The form screen is a render callback because it needs props. The place comes after the spread
  // params so that it replaces a "general" in them. The deletion's spinner and its "Done!" lie
  // outside the navigator, so they do not depend on which of its screens is open.
  return (
    <Container fill>
      <FormProvider {...form}>
        <Stack.Navigator screenOptions={defaultScreenOptions}>
          <Stack.Screen name="MarkAsSoldHome" options={header}>
            {() => <MarkAsSold {...params} marketplaceID={place} item={item} actions={actions} />}
          </Stack.Screen>
          <Stack.Screen name="Field" component={FieldRouter} options={{ title: TITLES.new }} />
        </Stack.Navigator>
      </FormProvider>
      {actions.status === 'deleting' && <LoadingSpinner text="Deleting Sale Record..." />}
      {actions.status === 'deleted' && <LoadingSaved text="Done!" />}
    </Container>
  )
}
