/*
 * Sets up the stack of screens for sending offers, with one form around all of them and a back
 * button made for each inner screen. While the router is mounted, an effect keeps the streams for
 * form defaults and for eligible items subscribed, so the screens can ask for either through the
 * client. The active marketplace in the store decides the title and the rules by which the form is
 * checked. Unmounting ends both streams and then clears the screen's part of the store.
 */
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
import { useLeaveStatus } from './status/useLeaveStatus'
import { sendOfferActions } from './store/sendOfferActions'
import { sendOfferSelectors } from './store/sendOfferSelectors'
import { useSendOffersState } from './store/sendOffersState'

/**
 * The schema is built at each validation from the marketplace active at that moment. Building it
 * once would go on checking the values by the rules of the marketplace that was open first.
 */
const resolver: Resolver = (...args) =>
  yupResolver(getOfferFormValuesSchema(sendOfferActions.getState().activeMarketplace))(...args)

/** The tab's screens, which share one offer form and work on the store's active marketplace. */
export function SendOffersScreenRouter() {
  const { form, marketplaceTitle, ...back } = useSendOffersScreenRouter()
  useEffectsInScreen(form.reset)

  return (
    <FormProvider {...form}>
      <Stack.Navigator screenOptions={{ ...defaultScreenOptions, title: marketplaceTitle }}>
        <Stack.Screen name="SendOffersHome" component={SendOffersScreen} options={{ title: 'Send Offers' }} />
        <Stack.Screen
          name="SendOffersByMarketplace"
          component={SendOffersByMarketplace}
          options={{ headerLeft: back.backToSendOffersHome }}
        />
        <Stack.Screen
          name="OffersStatusByMarketplace"
          component={OffersStatusByMarketplace}
          // A swipe would pass by the question that the back button asks.
          options={{ headerLeft: back.backToSendOffersByMarketplaceFromStatusScreen, gestureEnabled: false }}
        />
        <Stack.Screen
          name="SendOffersByMarketplaceField"
          component={SendOffersByMarketplaceField}
          options={{ headerLeft: back.backToSendOffersByMarketplace }}
        />
        {connectionScreens({ headerLeft: back.backToSendOffersByMarketplaceFromMarketplaceConnection })}
      </Stack.Navigator>
    </FormProvider>
  )
}

/**
 * The function passed in must keep its identity between renders, as react-hook-form's reset does.
 * A new one would rerun the effect, whose cleanup resets the screen's state while the seller is
 * still on it.
 */
function useEffectsInScreen(initializeForm: OfferForm['initializeForm']) {
  const client = useSendOffersClient()

  useEffect(() => {
    sendOfferActions.setIsInSendOfferScreen(true)
    const defaults = client.getFormDefaults$({ initializeForm }).subscribe()
    const search = client.getEligibleItems$().subscribe()
    return () => {
      // Both streams end before the reset, so that a late answer cannot fill the store again after
      // it.
      defaults.unsubscribe()
      search.unsubscribe()
      sendOfferActions.resetWhenLeaveTheScreen()
    }
  }, [client, initializeForm])
}

function useSendOffersScreenRouter() {
  const form = useForm({ resolver, mode: 'onChange' })
  const marketplaceTitle = marketplaceNames(useSendOffersState(sendOfferSelectors.activeMarketplace))
  const leaveStatus = useLeaveStatus()
  const { navigate } = useAppNavigation()
  const client = useSendOffersClient()
  const { batch } = sendOfferSelectors
  // True only between a stop and the end of the calls still under way. The status screen's back
  // button is disabled for that time.
  const isCanceling = useSendOffersState((state) => batch.isLoading(state) && batch.isStopping(state))

  const button = (testID: string, onPress: () => void, disabled?: boolean) =>
    createBackButton({ forceAllowGoBack: true, testID, onPress, disabled })
  const toList = () => navigate('SendOffersByMarketplace')

  function leaveConnections() {
    // The account may have changed on the connection screens, so the items are asked for again
    // before the list is shown. The router's own subscription hears this request, whichever of its
    // screens is on top.
    client.reloadEligibleItems()
    toList()
  }

  return {
    form,
    marketplaceTitle,
    backToSendOffersHome: button('backToSendOffersHome', () => navigate('SendOffersHome')),
    backToSendOffersByMarketplace: button('backToSendOffersByMarketplace', toList),
    backToSendOffersByMarketplaceFromStatusScreen: button(
      'backToSendOffersByMarketplaceFromStatusScreen',
      leaveStatus,
      isCanceling,
    ),
    backToSendOffersByMarketplaceFromMarketplaceConnection: button(
      'backToSendOffersByMarketplaceFromMarketplaceConnection',
      leaveConnections,
    ),
  }
}
