/*
 * Offers the compact view switch and, below it, one of two sets of filters depending on a feature
 * flag. With the flag, rows sum up what is chosen and lead to further views; without it, the
 * marketplaces can be chosen right here and the labels are listed in full. Choices are read from
 * and written to the shared filters, so nothing is kept in this view.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Label } from '#/components/messages/Label'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useLabelsState } from '#/item/labels/labelsContexts'
import { lookUp } from '#/model/lookUp'
import { advancedOptionsAvailable } from './advancedOptionsAvailable'
import { FilterByMarketplace, marketplacesTitle } from './FilterByMarketplace'
import { FilterRow, FilterRows, FilterTitle, SwitchRow } from './filterRows'
import { asLogos } from './MarketplaceTiles'
import { useFilters } from './useFilters'

function CompactView() {
  // The store knows view names and the switch a boolean: "grid" is on, "row" is off, and the
  // handler translates back the same way.
  const [{ listView }, { setListView }] = useFilters()
  return (
    <FilterRows>
      <SwitchRow
        label="Compact view"
        testID="compact-switch"
        value={listView === 'grid'}
        onValueChange={(isCompact) => setListView(isCompact ? 'grid' : 'row')}
      />
    </FilterRows>
  )
}

/** The store keeps the sheet open meanwhile, so it is back by whatever way the label screen is left. */
function FilterByLabels({ label, showsAll }: { label: string; showsAll?: boolean }) {
  const [{ labels: chosenIDs }] = useFilters()
  const { labels } = useLabelsState()
  const { navigate } = useAppNavigation()
  // Ids that have no label in the loaded set are skipped, so the row may show fewer labels than
  // are chosen. The filter itself is not changed by that.
  const chosen = chosenIDs.flatMap((id) => lookUp(labels, id) ?? [])
  const open = () => navigate('TralixLabels')

  // The short form puts the chosen labels into the row itself. The long form leaves the row
  // without them and lists them as chips underneath, where they can wrap.
  if (!showsAll) {
    // An option carries just an id and a name, so the colour is looked up again by id when the
    // chip is drawn.
    return (
      <FilterRow
        name="labels"
        label={label}
        chosen={chosen.map(({ id, name }) => ({ value: id, label: name }))}
        renderOption={({ value, label: name }) => <Label label={{ name, color: labels[value]?.color }} />}
        onPress={open}
      />
    )
  }
  return (
    <>
      <FilterRow name="labels" label={label} onPress={open} />
      <Container horizontal flexWrap="wrap" gap="x2" padding="x3" paddingB="zero">
        {chosen.map((chip) => (
          <Label key={chip.id} label={chip} />
        ))}
      </Container>
    </>
  )
}

/**
 * The marketplace choice has no row to open here, so it stands directly under its heading.
 */
function BasicFilters() {
  return (
    <>
      <Txt bold role="heading">
        Filter by Marketplaces
      </Txt>
      <FilterByMarketplace />
      <FilterRows>
        <FilterByLabels label="Filter by Tralix Labels" showsAll />
      </FilterRows>
    </>
  )
}

function FilterSummaries() {
  // The title follows the listed or not listed mode, so the row says which way the chosen
  // marketplaces are applied. The marketplace and advanced rows pass toggleFilters the name of a
  // view, whereas the labels row navigates to a separate screen.
  const [{ marketplaces, marketplacesNotListed, advancedFilters }, { toggleFilters }] = useFilters()
  return (
    <>
      <FilterTitle>Filters</FilterTitle>
      <FilterRows>
        <FilterRow
          name="marketplacesListedOn"
          label={marketplacesTitle(marketplacesNotListed)}
          {...asLogos(marketplaces)}
          onPress={() => toggleFilters('marketplaces_listed_on')}
        />
        <FilterByLabels label="Tralix Labels" />
        <FilterRow
          name="advanced"
          label="Advanced"
          chosen={advancedFilters.map(({ name }) => ({ value: name, label: advancedOptionsAvailable[name] }))}
          onPress={() => toggleFilters('advanced')}
        />
      </FilterRows>
    </>
  )
}

/** The sheet's first view. */
export function FilterBy() {
  // The flag is read inside the condition but on every render, so the order of hooks does not
  // change; just the branch drawn does.
  return (
    <>
      <CompactView />
      {useIsFlagEnabled('MOB_ADVANCED_FILTERS') ? <FilterSummaries /> : <BasicFilters />}
    </>
  )
}
