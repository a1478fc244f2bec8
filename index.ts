import { registerRootComponent } from 'expo'
import { fetchForRememberedSeller } from '#/app/signedInPart'
import { startUp } from '#/app/startUp'
import { WrappedApp } from '#/app/WrappedApp'

startUp()
// Modules load at first use (see metro.config.js), so the root component's come after the start-up.
registerRootComponent(WrappedApp)
// Only now has Expo set up the loader of further downloads.
fetchForRememberedSeller()
