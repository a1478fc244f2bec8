/*
 * Offers what can be done with a label, and asks for confirmation before one is deleted. Editing
 * and viewing items navigate away and close the popup themselves, while deleting is handed to the
 * caller through `dispatch`.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { GenericAction } from '#/components/Popup/GenericAction'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { colors } from '#/components/theme'
import { useTranslation } from '#/core/i18n/useTranslation'

/**
 * Without a `counter` the label counts as unused, so View Items reads "(0)" and is disabled.
 */
export function LabelManagerActions({ label, counter = 0, dispatch }: PopupViewProps<'labelManagerActions'>) {
  const { navigate } = useAppNavigation()
  const { removeView } = usePopupActions()
  const { t } = useTranslation()

  // The form receives the whole label, whereas the inventory and the deletion get by with its id.
  function edit() {
    navigate('LabelForm', { label })
    removeView()
  }

  function viewItems() {
    removeView()
    // Two moves in this order: the settings home is opened first, and the inventory, filtered to
    // this one label, comes last and so is the screen the seller ends on.
    navigate('SettingsHome')
    navigate('InventoryHome', { labelToFilter: [label.id] })
  }

  return (
    <Container gap="x2">
      <GenericAction title="Edit Label" description={t('Edit the label name and color')} onPress={edit} />
      <GenericAction
        title={`View Items (${counter})`}
        description="View the items this label is assigned to"
        actionDisabled={counter === 0}
        onPress={viewItems}
      />
      <GenericAction
        title="Delete Label"
        description="Delete this label and remove it from all the items it is currently assigned to"
        testID="label-manager-delete-label-action"
        onPress={() => dispatch({ id: label.id })}
      />
    </Container>
  )
}

/**
 * Neither deletes nor closes anything by itself; `onConfirm` has to do both.
 */
export function ConfirmDeleteLabel({ content, actionText, onConfirm }: PopupViewProps<'confirmDeleteLabel'>) {
  return (
    <Container gap="x4" testID="confirm-popup">
      <Txt align="center" color={colors.blackLightPlus1}>
        {content}
      </Txt>
      <Btn primary text={actionText} onPress={onConfirm} />
    </Container>
  )
}
