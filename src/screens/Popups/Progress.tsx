/*
 * Shows a loader while an item is being listed, delisted or copied, and a closing message once a
 * copy is done. Both views offer a way out of the sheet, and both take it from one hook that
 * closes the popup before it navigates. Leaving does not stop the work: nothing here cancels it.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { colors } from '#/components/theme'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { Confirm } from './Confirm'

/** The sheet would stay over the screen that a button opens, so it is closed first. */
function useLeaveSheet() {
  const { removeView } = usePopupActions()
  const { navigate } = useAppNavigation()
  return {
    toInventory() {
      removeView()
      // Left standing, it would lead the next item's back button to the welcome.
      getDefaultStorage().remove(DEFAULT_STORAGE_KEYS.ITEM_FROM_WELCOME)
      navigate('Inventory', { screen: 'InventoryHome', params: { refresh: true } })
    },
    toMarketplaces() {
      removeView()
      navigate('MarketplaceFormSelector')
    },
  }
}

export function Progress({ action, description, showInventoryButton }: PopupViewProps<'listing'>) {
  const { toInventory, toMarketplaces } = useLeaveSheet()
  // One flag picks the button and the caption: with it, the button leads to the inventory and
  // `action` is shown as it stands; without it, "Delisting" becomes "Delisting..." and the button
  // leads to the marketplaces. While the action is exactly "Copying" there is no button.
  const way = showInventoryButton
    ? { text: 'Inventory', onPress: toInventory }
    : { text: 'Marketplaces', onPress: toMarketplaces }

  return (
    <>
      <Container alignItems="center" gap="x3">
        <CustomLoader />
        <Txt.Caption>{showInventoryButton ? action : `${action}...`}</Txt.Caption>
        {description ? (
          <Txt align="center" color={colors.blackLightPlus1}>
            {description}
          </Txt>
        ) : null}
      </Container>
      {action !== 'Copying' && <Btn outlinePrimary {...way} />}
    </>
  )
}

/**
 * Confirming takes the same path as the Inventory button above, so the stored welcome mark is
 * removed here too.
 */
export function DoneCopyingItem() {
  const { toInventory } = useLeaveSheet()
  return (
    <Confirm
      content="Done. Find the copied item in your inventory"
      actionText="Back to Inventory"
      onConfirm={toInventory}
    />
  )
}
