import { AuthStackContainer } from './AuthStackContainer'
import { KitPage } from './kit/KitPage'

// The one entry of all that is loaded later. With a second, the bundler would move what both share
// onto the way to the log-in screen. They are functions so that only the one in use runs.
export const getAuthStackContainer = () => AuthStackContainer
export const getKitPage = () => KitPage
