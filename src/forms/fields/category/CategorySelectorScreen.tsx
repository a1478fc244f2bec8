/*
 * Lets the user find a category by typing or by stepping down the tree, and writes the choice to
 * the form. The typed text and the pinned category are local state; with the marketplace they
 * drive the search, whose outcome fills the list. Pressing a row writes it, pins it or does both,
 * and a new pin changes the search in turn. The breadcrumb and the selected row follow the
 * committed category, not the pin.
 */
import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { Input } from '#/components/inputs/Input'
import { borderRadius, colors } from '#/components/theme'
import { useDebounce } from '#/core/hooks/useDebounce'
import type { FieldProps } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { useIphoneDelayedAutofocus } from '#/forms/frame/useIphoneDelayedAutofocus'
import { useWriteField } from '#/forms/values/writeField'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'
import type { Category } from '#/model/taxonomy/category'
import { CategoryDisplayPathText } from './CategoryDisplayPathText'
import { CategoryOption } from './CategoryOption'
import { useCategorySearch } from './useCategorySearch'
import { useCategoryValue } from './useCategoryValue'

export interface CategoryFieldProps extends FieldProps {
  marketplaceID: MarketplaceOrGeneral
}

/** Searches a catalogue and steps into its branches. Only a leaf is stored. */
export function CategorySelectorScreen(field: CategoryFieldProps) {
  const { name, label } = field
  const write = useWriteField()
  const committed = useCategoryValue(name)
  const [inputValue, setInputValue] = useState('')
  // Read on mount only: a committed category with children opens pinned, any other starts without
  // a pin. Later writes do not move the pin by themselves.
  const [pinnedCategory, setPinnedCategory] = useState(committed?.hasChildren ? committed : undefined)
  // Only the text is debounced, so a new pin reaches the search at once while typing waits for a
  // pause. A missing outcome counts as loading further down.
  const { outcome, retry } = useCategorySearch(
    field.marketplaceID,
    useDebounce(inputValue),
    pinnedCategory?.id,
  )

  // Two separate checks, because a category may be a leaf and have children: it is then stored and
  // pinned as well. A branch that is no leaf leaves the form's value as it was. The typed text is
  // kept, and goes into the search under the new pin.
  function selectCategory(category: Category) {
    if (category.isLeaf) write(name, category)
    if (category.hasChildren) setPinnedCategory(category)
  }

  // Serves both the mark on the breadcrumb and the one in the input, so clearing the input also
  // removes a stored category. Null is written only when something is stored; clearing a mere
  // search or pin leaves the form untouched.
  function clear() {
    if (committed) write(name, null)
    setPinnedCategory(undefined)
    setInputValue('')
  }

  const clearMark = (accessibilityLabel: string, color: string) => (
    <Icon
      name="x"
      color={color}
      accessibilityLabel={accessibilityLabel}
      testID={`${name}-clean`}
      onPress={clear}
    />
  )

  // "No categories found" needs an outcome without a failure, so it shows neither during loading
  // nor next to an error. In the list, `extraData` makes rows redraw when the committed category
  // changes, since `data` stays the same then. "handled" lets a row take the first tap while the
  // keyboard is open. `isParentPinned` comes from the outcome and not from the local pin, so that
  // the names are shortened to suit the list they came with.
  return (
    <Container fill gap="x2" role="group" accessibilityLabel={`${label} Field Screen`}>
      {committed && (
        <Container
          horizontal
          alignItems="center"
          gap="x3"
          padding="x3"
          backgroundColor={colors.blueLight}
          borderRadius={borderRadius.base}
        >
          <CategoryDisplayPathText
            fill
            displayPath={committed.displayPath}
            color={colors.blueDarkPlus1}
            leafColor={colors.blueDarkPlus1}
            testID="category-breadcrumb"
          />
          {clearMark('Remove category', colors.blueDarkPlus1)}
        </Container>
      )}
      <LabelledInput {...field} isLoading={!outcome}>
        <Container testID={`${name}-selection-container`}>
          <Input
            {...useIphoneDelayedAutofocus()}
            testID={`${name}-input`}
            accessibilityLabel={label}
            placeholder={
              pinnedCategory
                ? `Search under "${pinnedCategory.displayName}" category children`
                : 'Search on all categories '
            }
            autoCorrect={false}
            value={inputValue}
            onChangeText={setInputValue}
            right={(inputValue !== '' || pinnedCategory) && clearMark('Clear', colors.blackLightPlus1)}
          />
        </Container>
      </LabelledInput>
      {outcome?.failure ? <LoadFailure message={outcome.failure} onRetry={retry} /> : null}
      {outcome?.categories.length === 0 && !outcome.failure && (
        <Txt align="center" color={colors.blackLightPlus1} padding="x4">
          No categories found
        </Txt>
      )}
      <FlashList
        // Other categories start at their top.
        key={outcome?.categories[0]?.id}
        data={outcome?.categories}
        extraData={committed?.id}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={({ item: category }) => (
          <CategoryOption
            category={category}
            isSelected={category.id === committed?.id}
            isParentPinned={Boolean(outcome?.isParentPinned)}
            onPress={() => selectCategory(category)}
          />
        )}
      />
    </Container>
  )
}
