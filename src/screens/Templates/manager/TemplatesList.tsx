/*
 * Lists the templates that match the search, with a headline of counts, pull to refresh and a
 * retry after a failed load. Data, status and error come from the templates store, and the API's
 * get serves both refreshing and retrying. When no template matches, the empty area tells apart a
 * fruitless search, an account without templates and a load still under way.
 */
import { FlatList, StyleSheet } from 'react-native'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { PullToRefresh } from '#/components/layout/PullToRefresh'
import { Alert } from '#/components/messages/Alert'
import { EmptyState } from '#/components/messages/EmptyState'
import { SVGImages } from '#/components/pictures/SVGImages'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import type { ItemTemplate } from '#/item/templates/ItemTemplate'
import { useTemplatesSelectors, useTemplatesState } from '#/item/templates/templatesContexts'
import { useTemplatesAPI } from '#/item/templates/useTemplatesAPI'
import { TemplateCard } from './TemplateCard'

function NoTemplates() {
  return (
    <Card gap="x4" paddingV="x6">
      <Txt.Heading role="heading" align="center">
        Create an Item Template
      </Txt.Heading>
      <Alert
        star
        hideIcon
        text="Welcome to Tralix Templates. With the template feature, you can save all the item details you have entered, including photos, to easily create future items."
      />
      <Container centered>
        <SVGImages id="computer-guy" size={200} />
      </Container>
    </Card>
  )
}

/** That there are no templates is said only once it is known. */
function NothingListed({ search }: { search: string }) {
  const { status, data } = useTemplatesState()
  // Templates already in the store are enough to call a search fruitless, even during a reload.
  // With none there and the status not yet 'loaded', the search cannot be judged, so the cases
  // below decide.
  if (search && (status === 'loaded' || data.length > 0)) {
    return (
      <EmptyState picture="no-result-guy" text={'No templates found,\nplease try with another search.'} />
    )
  }
  // A search has been dealt with above, so here the loaded list itself is empty.
  if (status === 'loaded') return <NoTemplates />
  // After an error this area stays blank, as the list header is the place for the failure and its
  // retry.
  return status === 'error' ? null : (
    <Txt.Hint role="status" align="center" padding="x6">
      Loading...
    </Txt.Hint>
  )
}

/**
 * A search that finds 1 of 12 templates gives "1 template of 12", and one that finds none says "0
 * templates of 12". Without a search, 12 templates give "Viewing all templates (12)" and none give
 * an empty string, which leaves the headline out.
 */
function summary(search: string, found: number, total: number): string {
  if (search) return `Viewing  ${found} ${found === 1 ? 'template' : 'templates'} of ${total}`
  return total > 0 ? `Viewing all templates (${total})` : ''
}

export function TemplatesList({
  search,
  onDelete,
}: {
  search: string
  /**
   * Reports the template to delete; the list itself removes nothing.
   */
  onDelete: (template: ItemTemplate) => void
}) {
  const { get } = useTemplatesAPI()
  const { error } = useTemplatesState()
  const { templates, count } = useTemplatesSelectors()
  // An empty result makes FlatList render NothingListed in place of cards.
  const found = templates(search)
  // The total comes from count() and not from the matches, so the headline can set one against the
  // other.
  const headline = summary(search, found.length, count())

  return (
    <FlatList
      testID="templates-list"
      data={found}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      refreshControl={<PullToRefresh onRefresh={get} />}
      style={styles.list}
      contentContainerStyle={[layoutStyles.column, styles.content]}
      ListHeaderComponent={
        error || headline ? (
          <Container gap="x3">
            {error && <LoadFailure message={error.message} onRetry={get} />}
            {headline ? <Txt.Caption tabular>{headline}</Txt.Caption> : null}
          </Container>
        ) : undefined
      }
      ListEmptyComponent={<NothingListed search={search} />}
      renderItem={({ item }) => (
        <TemplateCard template={item} search={search} onDelete={() => onDelete(item)} />
      )}
    />
  )
}

/**
 * The list fills its parent, and flexGrow stretches the content to at least that height when there
 * are few cards.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.blackLightPlus3 },
  content: { flexGrow: 1, gap: sizes.x3, padding: sizes.x4 },
})
