/*
 * Wraps the analytics tab's stack in one `FilterForm`, so the page and its labels filter work on
 * the same form.
 */
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { analyticsScreens } from './analyticsScreens'
import { FilterForm } from './filters/FilterForm'

export function AnalyticsScreenRouter() {
  return (
    <FilterForm>
      <Stack.Navigator screenOptions={defaultScreenOptions}>
        {analyticsScreens('AnalyticsHome', 'TralixLabels')}
      </Stack.Navigator>
    </FilterForm>
  )
}
