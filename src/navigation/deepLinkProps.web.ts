import type { DeepLinkProps } from './deepLinkProps'
import { linking } from './linking'

/** The page's address stands for the link that starts the app. As on a phone, screens have no addresses. */
export const deepLinkProps: DeepLinkProps = { initialState: linking.getStateFromPath(location.pathname) }
