import { yupResolver } from '@hookform/resolvers/yup'
import { useEffect } from 'react'
import { FormProvider, type Resolver, useForm } from 'react-hook-form'
import { createBackButton } from '#/components/navigation/createBackButton'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { connectionScreens } from '#/screens/Connections/connectionScreens'
import type { OfferForm } from './engine/formDefaults'
import { getOfferFormValuesSchema } from './engine/offerFormValuesSchema'
import { useSendOffersClient } from './engine/SendOffersClient'
import { SendOffersByMarketplaceField } from './form/SendOffersByMarketplaceField'
import { SendOffersScreen } from './home/SendOffersScreen'
import { SendOffersByMarketplace } from './list/SendOffersByMarketplace'
import { OffersStatusByMarketplace } from './status/OffersStatusByMarketplace'
import { sendOfferActions } from './store/sendOfferActions'
import { sendOfferSelectors } from './store/sendOfferSelectors'
import { useSendOffersState } from './store/sendOffersState'

const resolver: Resolver = (...args) =>
  yupResolver(getOfferFormValuesSchema(sendOfferActions.getState().activeMarketplace))(...args)

/** The tab's screens, which share one offer form and work on the store's active marketplace. */
export function SendOffersScreenRouter() {
  const form = useForm({ resolver, mode: 'onChange' })
  const title = marketplaceNames(useSendOffersState(sendOfferSelectors.activeMarketplace))
  const back = useBackButtons()
  useEffectsInScreen(form.reset)

  return (
    <FormProvider {...form}>
      <Stack.Navigator screenOptions={{ ...defaultScreenOptions, title }}>
        <Stack.Screen name="SendOffersHome" component={SendOffersScreen} options={{ title: 'Send Offers' }} />
        <Stack.Screen
          name="SendOffersByMarketplace"
          component={SendOffersByMarketplace}
          options={{ headerLeft: back.toHome }}
        />
        <Stack.Screen
          name="OffersStatusByMarketplace"
          component={OffersStatusByMarketplace}
          // A swipe would pass by the question that the back button asks.
          options={{ headerLeft: back.fromStatus, gestureEnabled: false }}
        />
        <Stack.Screen
          name="SendOffersByMarketplaceField"
          component={SendOffersByMarketplaceField}
          options={{ headerLeft: back.fromField }}
        />
        {connectionScreens({ headerLeft: back.fromConnections })}
      </Stack.Navigator>
    </FormProvider>
  )
}

function useEffectsInScreen(initializeForm: OfferForm['initializeForm']) {
  const client = useSendOffersClient()

  useEffect(() => {
    sendOfferActions.setIsInSendOfferScreen(true)
    const defaults = client.getFormDefaults$({ initializeForm }).subscribe()
    const search = client.getEligibleItems$().subscribe()
    return () => {
      defaults.unsubscribe()
      search.unsubscribe()
      sendOfferActions.resetWhenLeaveTheScreen()
    }
  }, [client, initializeForm])
}

function useBackButtons() {
  const { navigate } = useAppNavigation()
  const client = useSendOffersClient()
  const { batch } = sendOfferSelectors
  const isCanceling = useSendOffersState((state) => batch.isLoading(state) && batch.isStopping(state))

  const button = (testID: string, onPress: () => void, disabled?: boolean) =>
    createBackButton({ forceAllowGoBack: true, testID, onPress, disabled })
  const toList = () => navigate('SendOffersByMarketplace')

  function leaveStatus() {
    const state = sendOfferActions.getState()
    client.track('Return Sending Offers Button Clicked', {
      marketplace_id: state.activeMarketplace,
      offers: batch.itemsCount(state),
    })
    if (batch.isLoading(state)) sendOfferActions.setCancelPopupMode('leave')
    else toList()
  }

  function leaveConnections() {
    client.reloadEligibleItems()
    toList()
  }

  return {
    toHome: button('backToSendOffersHome', () => navigate('SendOffersHome')),
    fromField: button('backToSendOffersByMarketplace', toList),
    fromStatus: button('backToSendOffersByMarketplaceFromStatusScreen', leaveStatus, isCanceling),
    fromConnections: button('backToSendOffersByMarketplaceFromMarketplaceConnection', leaveConnections),
  }
}
