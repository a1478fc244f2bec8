/*
 * Offers a new item the way into the template selector and, once a template has been applied,
 * replaces that row with a confirmation naming it. Both need the feature flag and at least one
 * template.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { MenuRow } from '#/components/layout/MenuRow'
import { RowGroup } from '#/components/layout/RowGroup'
import { Alert } from '#/components/messages/Alert'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useTemplatesSelectors } from '#/item/templates/templatesContexts'

export function StartWithATemplateButton() {
  const { navigate } = useAppNavigation()
  const isEnabled = useIsFlagEnabled('ITEM_TEMPLATES_MOBILE')
  const { isNewItem } = useItemSelectors()
  const { haveTemplates, appliedTemplates } = useTemplatesSelectors()
  const applied = appliedTemplates()

  // The check for a new item comes before the one for an applied template, so the confirmation
  // also disappears once the item is no longer new.
  if (!isEnabled || !isNewItem() || !haveTemplates()) return null
  return applied ? (
    <Alert success iconName="check">
      <Txt color={colors.greenDark}>
        Template <Txt bold>{applied.name}</Txt> applied! Remember to save your item to list it.
      </Txt>
    </Alert>
  ) : (
    <RowGroup>
      <MenuRow
        iconName="layout-template"
        title="Start with a template"
        onPress={() => navigate('TemplateSelector')}
      />
    </RowGroup>
  )
}
