/*
 * Lets the seller pick marketplaces to filter by, and choose whether items should be listed there
 * or not. Both settings live in the shared filters. The mode also decides which tiles can be
 * pressed, and a feature flag decides whether it is set with a switch or a checkbox.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Checkbox } from '#/components/inputs/Checkbox'
import { Switch } from '#/components/inputs/Switch'
import { colors } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useCountrySupportedMarketplaces } from '#/marketplaces/connections/availability'
import { MarketplaceTiles } from './MarketplaceTiles'
import { useFilters } from './useFilters'

/**
 * The filter summary uses this title too, so the wording stays the same in both places.
 */
export const marketplacesTitle = (notListed: boolean) =>
  notListed ? 'Marketplaces Not Listed On' : 'Marketplaces Listed On'

function ListedSwitch({ notListed, onToggle }: { notListed: boolean; onToggle: () => void }) {
  // The side in force is drawn in the darker ink. The switch being on means "Not Listed", so the
  // left caption takes the negated value.
  const inkOf = (isChosen: boolean) => (isChosen ? colors.tralixBlack : colors.blackLightPlus1)
  return (
    <Container horizontal alignItems="center" flexWrap="wrap" gap="x3" minHeight={52}>
      <Txt bold fill>
        Item Status
      </Txt>
      <Txt bold color={inkOf(!notListed)}>
        Listed
      </Txt>
      <Switch
        accessibilityLabel="Not Listed"
        testID="item-status-switch-not-listed"
        value={notListed}
        onValueChange={onToggle}
      />
      <Txt bold color={inkOf(notListed)}>
        Not Listed
      </Txt>
    </Container>
  )
}

export function FilterByMarketplace() {
  const [{ marketplaces, marketplacesNotListed: notListed, searchResultMetrics }, actions] = useFilters()
  // sort works in place, so it is given a copy; otherwise it would reorder the list that the hook
  // returned.
  const offered = [...useCountrySupportedMarketplaces()].sort()
  const hasAdvancedFilters = useIsFlagEnabled('MOB_ADVANCED_FILTERS')
  // Both controls share this handler. It ignores the value they pass and flips the mode of the
  // current render.
  const toggleMode = () => actions.setViewMarketplacesNotListed({ notListed: !notListed })

  // In listed mode a tile needs a result to be enabled: an entry of 3 enables it, while 0, a
  // missing entry or metrics not yet loaded disable it. In not listed mode every tile is enabled,
  // since a marketplace without results is a sensible choice there.
  return (
    <Container gap="x3">
      <MarketplaceTiles
        testID="Marketplace Filters Container"
        tileTestIDPrefix="filter"
        offered={offered}
        chosen={marketplaces}
        isEnabled={(id) => notListed || Boolean(searchResultMetrics?.marketplaces[id])}
        onChange={(chosen) => actions.setMarketplaces({ marketplaces: chosen })}
      />
      {hasAdvancedFilters ? (
        <ListedSwitch notListed={notListed} onToggle={toggleMode} />
      ) : (
        <Checkbox name="viewNotListed" label="View Not Listed" value={notListed} onChange={toggleMode} />
      )}
    </Container>
  )
}
