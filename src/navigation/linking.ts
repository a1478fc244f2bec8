import type { LinkingOptions, NavigationState, ParamListBase, PartialState } from '@react-navigation/native'

/** From the signed-in stack down to the screen. A navigator passes over a route that it does not have. */
const ROUTES_BY_PATH = new Map([
  ['sales', ['AuthenticatedStack', 'SaleDetection', 'SaleDetectionHome']],
  ['offers', ['AuthenticatedStack', 'SendOffers', 'SendOffersHome']],
])

function nest([name, ...inner]: string[]): PartialState<NavigationState> | undefined {
  return name ? { routes: [{ name, state: nest(inner) }] } : undefined
}

export const linking = {
  // Not "tralix://": the return addresses of the connect flow have a listener of their own.
  prefixes: ['tralix://app'],
  getStateFromPath(path: string) {
    const bare = path.replace(/[?#].*/s, '').replace(/^\/|\/$/g, '')
    return nest(ROUTES_BY_PATH.get(bare) ?? [])
  },
} satisfies LinkingOptions<ParamListBase>
