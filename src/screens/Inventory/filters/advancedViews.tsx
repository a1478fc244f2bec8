/*
 * Holds the advanced part of the filter sheet: a list of rows with the filters in force, and the
 * views that open from it to pick a date range or origins. Every view reads its values through
 * useFilters and writes changes to the store at once, so a row shows the new value when the seller
 * comes back. DATE_FILTERS ties the list and the calendars together, since its keys serve both as
 * names of filters and as names of views.
 */
import { Container } from '#/components/BaseElements/Container'
import { RangeCalendar } from '#/components/inputs/RangeCalendar'
import { fromDayText } from '#/core/dates/dayText'
import { dateFormatter, formatDateRange } from '#/core/dates/formatDateRange'
import { useCountrySupportedMarketplaces } from '#/marketplaces/connections/availability'
import type { DateFilterName, DayRange } from '../search/InventorySearchQuery'
import { advancedOptionsAvailable } from './advancedOptionsAvailable'
import { FilterRow, FilterRows, FilterTitle, SwitchRow } from './filterRows'
import { asLogos, MarketplaceTiles, OWN_ORIGIN } from './MarketplaceTiles'
import { useFilters } from './useFilters'

/**
 * The order of the keys is the order of the rows. The field names a row and is part of the
 * calendar's testID; the title heads the calendar, while the row takes its label from
 * advancedOptionsAvailable.
 */
const DATE_FILTERS: Record<DateFilterName, { field: string; title: string }> = {
  date_sold: { field: 'advancedDateSold', title: 'Date Sold' },
  date_created: { field: 'advancedDateCreated', title: 'Date Created' },
  last_modified_date: { field: 'advancedLastModified', title: 'Last Modified Date' },
  date_for_stale_calculation: { field: 'advancedLastListed', title: 'Last Listed' },
}

function summaryOf(range: DayRange | undefined): string {
  // A range that is missing or has no end gets no summary, so FilterRow treats the filter as not
  // in use and shows no clear icon.
  if (!range?.dateEnd) return ''
  const start = fromDayText(range.dateStart)
  // Both ends are day texts, so comparing them as strings is enough to spot a single day. A range
  // from 5 March to 5 March reads as one date, and one from 5 to 9 March as a range.
  return range.dateStart === range.dateEnd
    ? dateFormatter(start, 'shortWithYear', 'local')
    : formatDateRange(start, fromDayText(range.dateEnd), 'shortWithYear', 'local')
}

/**
 * Clearing goes by filter name for the dates, while origins have an action of their own. The
 * duplicates switch has no stored false: turning it off removes the filter, and showsDuplicates
 * only checks that one is present.
 */
export function AdvancedFiltersSection() {
  const [{ dayRangeOf, origins, showsDuplicates }, actions] = useFilters()
  return (
    <>
      <FilterTitle>Advanced Filters</FilterTitle>
      <FilterRows>
        {(Object.keys(DATE_FILTERS) as DateFilterName[]).map((filterName) => (
          <FilterRow
            key={filterName}
            name={DATE_FILTERS[filterName].field}
            label={advancedOptionsAvailable[filterName]}
            text={summaryOf(dayRangeOf(filterName))}
            onPress={() => actions.toggleFilters(filterName)}
            onClear={() => actions.removeAdvancedFilterByName({ filterName })}
          />
        ))}
        <FilterRow
          name="advancedImportedFrom"
          label={advancedOptionsAvailable.item_origin}
          {...asLogos(origins)}
          onPress={() => actions.toggleFilters('advanced_imported_from')}
          onClear={() => actions.removeAdvancedImportedFromByMarketplace()}
        />
        <SwitchRow
          label={advancedOptionsAvailable.duplicates}
          testID="show-duplicates-switch"
          value={showsDuplicates}
          onValueChange={(isOn) =>
            isOn
              ? actions.setShowDuplicates()
              : actions.removeAdvancedFilterByName({ filterName: 'duplicates' })
          }
        />
      </FilterRows>
    </>
  )
}

export function CalendarField({ filterName }: { filterName: DateFilterName }) {
  const [{ dayRangeOf }, { setAdvancedDateFilterByName }] = useFilters()
  const { field, title } = DATE_FILTERS[filterName]
  // A range without an end is not handed to the calendar, which then starts with no initial range,
  // in line with the empty summary in the row.
  const range = dayRangeOf(filterName)
  return (
    <Container testID={`${field}-date-calendar-modal`}>
      <FilterTitle>{title}</FilterTitle>
      <RangeCalendar
        initialRange={
          range?.dateEnd
            ? { start: fromDayText(range.dateStart), end: fromDayText(range.dateEnd) }
            : undefined
        }
        onSelect={(startDate, endDate) =>
          setAdvancedDateFilterByName({ dateFilterName: filterName, startDate, endDate })
        }
      />
    </Container>
  )
}

/**
 * The app's own origin comes last, after the marketplaces supported in the seller's country. The
 * hook is called inside the props but on every render, so the order of hooks holds; it must not
 * move behind a condition.
 */
export function ImportedFromMarketplace() {
  const [{ origins }, { setAdvancedImportedFromByMarketplace }] = useFilters()
  return (
    <>
      <FilterTitle>{advancedOptionsAvailable.item_origin}</FilterTitle>
      <MarketplaceTiles
        testID="imported-from-main-container"
        tileTestIDPrefix="imported-from-filter"
        offered={[...useCountrySupportedMarketplaces(), OWN_ORIGIN]}
        chosen={origins}
        onChange={(marketplaces) => setAdvancedImportedFromByMarketplace({ marketplaces })}
      />
    </>
  )
}
