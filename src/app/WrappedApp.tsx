import { preventAutoHideAsync } from 'expo-splash-screen'
import { AppRoot } from './AppRoot'
import { DataDogWrapper } from './DataDogWrapper'

// The version gate hides the splash screen.
preventAutoHideAsync()

export function WrappedApp() {
  return (
    <DataDogWrapper>
      <AppRoot />
    </DataDogWrapper>
  )
}
