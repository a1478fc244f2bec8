/*
 * Combines the search bar, the template list and the deletion popups on one screen. The screen
 * holds the search text and the template chosen for deletion, and passes them down. The create
 * button opens a new item, not the template form, since a template is made from an item's fields.
 */
import { useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { SearchInput } from '#/components/inputs/SearchInput'
import { BottomBar } from '#/components/layout/BottomBar'
import { BackButton } from '#/components/navigation/BackButton'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { ItemTemplate } from '#/item/templates/ItemTemplate'
import { DeletePopUp, DeletionStatus } from './deletion'
import { TemplatesList } from './TemplatesList'

/**
 * Takes the place of a navigation header, which TemplatesRouter turns off, and so brings its own
 * back button.
 */
function SearchHeader({ search, onSearch }: { search: string; onSearch: (text: string) => void }) {
  const { goBack } = useAppNavigation()
  return (
    <Container horizontal alignItems="center" paddingR="x4">
      <BackButton onPress={goBack} />
      <Container fill>
        <SearchInput
          placeholder="Search"
          accessibilityLabel="Search Input"
          clearLabel="Clean Search"
          value={search}
          onChangeText={onSearch}
        />
      </Container>
    </Container>
  )
}

export function TemplatesScreen() {
  const { navigate } = useAppNavigation()
  const [search, setSearch] = useState('')
  // Doubles as the popup's open state: choosing a template opens the confirmation and undefined
  // closes it. DeletionStatus is rendered apart from it, so progress stays visible after the
  // confirmation has gone.
  const [templateToDelete, setTemplateToDelete] = useState<ItemTemplate>()

  return (
    <Container fill>
      <SearchHeader search={search} onSearch={setSearch} />
      <Container fill testID="templates-container">
        <TemplatesList search={search} onDelete={setTemplateToDelete} />
        <BottomBar>
          <Btn
            primary
            fill
            text="+  Create new template"
            onPress={() => navigate('Item', { newItem: true })}
          />
        </BottomBar>
      </Container>
      <DeletionStatus />
      {templateToDelete && (
        <DeletePopUp template={templateToDelete} onClose={() => setTemplateToDelete(undefined)} />
      )}
    </Container>
  )
}
