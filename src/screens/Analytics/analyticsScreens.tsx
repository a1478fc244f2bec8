import { createBackButton } from '#/components/navigation/createBackButton'
import { Stack } from '#/components/navigation/Stack'
import { AnalyticsScreen } from './AnalyticsScreen'
import { LabelsFilterList } from './filters/LabelsFilterList'

/** The page and its labels filter, under the names that a stack has for them. The stack needs a `FilterForm`. */
export function analyticsScreens(
  page: 'Analytics' | 'AnalyticsHome',
  filter: 'AnalyticsLabelsFilter' | 'TralixLabels',
) {
  return (
    <>
      <Stack.Screen name={page} getComponent={() => AnalyticsScreen} options={{ title: 'Analytics' }} />
      <Stack.Screen
        name={filter}
        getComponent={() => LabelsFilterList}
        options={({ navigation }) => ({
          title: 'Tralix Labels',
          headerLeft: createBackButton({ forceAllowGoBack: true, onPress: () => navigation.popTo(page) }),
        })}
      />
    </>
  )
}
