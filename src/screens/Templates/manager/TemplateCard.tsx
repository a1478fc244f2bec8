/*
 * Shows one template with its name and description, marking the search text in both, and offers to
 * use, edit or delete it. Using it opens a new item that refers to the template by id. Editing
 * hands the whole template over through the store, and deleting is left to the parent, which asks
 * for confirmation first.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { TextHighlight } from '#/components/BaseElements/TextHighlight'
import { Txt } from '#/components/BaseElements/Txt'
import { LinkButton } from '#/components/inputs/LinkButton'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderLineStyles, colors } from '#/components/theme'
import { highlightText } from '#/core/text/highlightText'
import type { ItemTemplate } from '#/item/templates/ItemTemplate'
import { useTemplatesActions } from '#/item/templates/templatesContexts'

interface Props {
  template: ItemTemplate
  /**
   * Affects the highlighting here; the list has already done the filtering.
   */
  search: string
  onDelete: () => void
}

export function TemplateCard({ template, search, onDelete }: Props) {
  const { id, name, description } = template
  const { navigate } = useAppNavigation()
  const { setTemplateToUpdate } = useTemplatesActions()

  // The route gets no item, which is how TemplateFormRouter knows to edit the store's template.
  function edit() {
    // Must come before navigating: the form reads the template on its first render and keeps that
    // value.
    setTemplateToUpdate(template)
    navigate('TemplateFormRouter')
  }

  return (
    <Card padding="zero" testID="template-card">
      <Container padding="x4" gap="x1">
        <TextHighlight Component={Txt.Title}>{highlightText({ search, text: name })}</TextHighlight>
        {description ? (
          <TextHighlight color={colors.blackLightPlus1}>
            {highlightText({ search, text: description })}
          </TextHighlight>
        ) : null}
      </Container>
      <Container horizontal alignItems="center" style={borderLineStyles.topOnly}>
        <LinkButton
          fill
          paddingH="x4"
          text="Use Template"
          onPress={() => navigate('Item', { newItem: true, templateID: id })}
        />
        <Btn
          icon
          iconName="edit-3"
          accessibilityLabel={`Edit ${name}`}
          testID="edit-template-button"
          onPress={edit}
        />
        <Btn
          icon
          iconName="trash"
          accessibilityLabel={`Delete ${name}`}
          testID="delete-template-button"
          onPress={onDelete}
        />
      </Container>
    </Card>
  )
}
