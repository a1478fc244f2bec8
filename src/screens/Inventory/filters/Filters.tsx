/*
 * Draws the filter sheet over the inventory, one view at a time. The store holds which view is
 * open; Filters reads it and passes it to FiltersSheet, which looks up the body in VIEWS and the
 * left side of the header through HeaderLeft. Moving between views means writing another name to
 * the store with toggleFilters, so no navigation stack is involved. FiltersSheet stays mounted
 * while views change, and the one form it creates serves them all.
 */
import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { FormProvider, useForm } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { LinkButton } from '#/components/inputs/LinkButton'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'
import { colors } from '#/components/theme'
import type { FilterView } from '../store/InventoryState'
import { useInventoryActions } from '../store/inventoryContexts'
import { AdvancedFiltersSection, CalendarField, ImportedFromMarketplace } from './advancedViews'
import { FilterBy } from './FilterBy'
import { FilterByMarketplace, marketplacesTitle } from './FilterByMarketplace'
import { FilterTitle } from './filterRows'
import { SortBy } from './SortBy'
import { useFilters } from './useFilters'

function MarketplacesView() {
  const [{ marketplacesNotListed }] = useFilters()
  return (
    <>
      <FilterTitle>{marketplacesTitle(marketplacesNotListed)}</FilterTitle>
      <FilterByMarketplace />
    </>
  )
}

/**
 * Typed as a Record over FilterView, so a new view does not compile until it has an entry here.
 * The backTo links form a tree: from date_sold the arrow leads to advanced, and from there to
 * filters. The bodies are elements built once at load, but they mount only while their view is
 * shown.
 */
const VIEWS: Record<FilterView, { body: ReactNode; backTo?: FilterView }> = {
  filters: { body: <FilterBy /> },
  sort_by: { body: <SortBy /> },
  marketplaces_listed_on: { body: <MarketplacesView />, backTo: 'filters' },
  advanced: { body: <AdvancedFiltersSection />, backTo: 'filters' },
  advanced_imported_from: { body: <ImportedFromMarketplace />, backTo: 'advanced' },
  date_sold: { body: <CalendarField filterName="date_sold" />, backTo: 'advanced' },
  date_created: { body: <CalendarField filterName="date_created" />, backTo: 'advanced' },
  last_modified_date: { body: <CalendarField filterName="last_modified_date" />, backTo: 'advanced' },
  date_for_stale_calculation: {
    body: <CalendarField filterName="date_for_stale_calculation" />,
    backTo: 'advanced',
  },
}

function HeaderLeft({ view }: { view: FilterView }) {
  const { clearFilters, toggleFilters } = useInventoryActions()
  const { backTo } = VIEWS[view]
  // The root view has nothing to go back to, so the clear button takes the arrow's place. The
  // sort_by view has neither and leaves the left side empty.
  if (view === 'filters')
    return <LinkButton text="Clear filters" testID="filters-clear-button" onPress={clearFilters} />
  if (!backTo) return null
  return (
    <Icon
      name="arrow-left"
      size={24}
      color={colors.blue}
      accessibilityLabel="Back"
      testID="filters-arrow-left"
      onPress={() => toggleFilters(backTo)}
    />
  )
}

function FiltersSheet({ view }: { view: FilterView }) {
  const { toggleFilters } = useInventoryActions()
  // The rows need a form around them, although they show the store's values.
  const form = useForm()
  const close = () => toggleFilters(false)
  return (
    <OverlayView view={view} testID="filters-container" accessibilityLabel="Filters" onBackdropPress={close}>
      <CloseBtn testID="filters-close-button" left={<HeaderLeft view={view} />} onPress={close} />
      <Container scrollable padding="x4" paddingT={view === 'filters' ? 'x1' : 'x4'} paddingB="x6" gap="x3">
        <FormProvider {...form}>{VIEWS[view].body}</FormProvider>
      </Container>
    </OverlayView>
  )
}

export function Filters() {
  const [{ visible }] = useFilters()
  // The sheet also goes away when another screen takes focus. The store's value is not touched by
  // that, so the same view returns with the focus if it is still set.
  const isFocused = useIsFocused()
  return visible && isFocused ? <FiltersSheet view={visible} /> : null
}
