import { localAddress } from './localAddress'

/** A service that speaks version 5 of the Mapbox Geocoding API, and the app's public token for it. */
export const PLACE_SEARCH_URL = process.env.EXPO_PUBLIC_PLACE_SEARCH_URL ?? localAddress('services')
export const PLACE_SEARCH_TOKEN = process.env.EXPO_PUBLIC_PLACE_SEARCH_TOKEN ?? 'pk.local'
