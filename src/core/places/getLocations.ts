import axios from 'axios'
import { round, uniqBy } from 'es-toolkit'
import { PLACE_SEARCH_TOKEN, PLACE_SEARCH_URL } from '#/core/settings/placeSearch'
import { callerHeaders } from './callerHeaders'

export interface Place {
  /** The full name, which `id` repeats. */
  address: string
  id: string
  latitude: number
  longitude: number
  /** Two capitals. Empty for a whole country, which lies in none. */
  countryCode: string
  zipCode: string
}

interface Feature {
  place_name: string
  text: string
  geometry: { coordinates: [longitude: number, latitude: number] }
  /** The larger areas in which it lies, with identifiers such as "country.8940". */
  context?: { id: string; text: string; short_code?: string }[]
}

const MOST_RESULTS = 5
const DECIMALS = 6

// A client of its own: the service must get no token of the seller's.
const locationsClient = axios.create({
  baseURL: `${PLACE_SEARCH_URL}/geocoding/v5/mapbox.places`,
  timeout: 15_000,
  headers: callerHeaders,
  params: {
    proximity: 'ip',
    types: 'place,country,region,postcode',
    autocomplete: true,
    language: 'en',
    access_token: PLACE_SEARCH_TOKEN,
  },
})

/** The towns, regions, countries and postal codes that fit a text, the best first. */
export function getLocations({ query, limit = MOST_RESULTS }: { query: string; limit?: number }) {
  return ask(encodeURIComponent(query), { fuzzyMatch: true, limit: Math.min(limit, MOST_RESULTS) })
}

/** The place at a point. */
export function getReversedLocation({ latitude, longitude }: Pick<Place, 'latitude' | 'longitude'>) {
  return ask(`${longitude},${latitude}`, { limit: 1 })
}

async function ask(segment: string, params: object): Promise<Place[]> {
  const { data } = await locationsClient.get<{ features: Feature[] }>(`/${segment}.json`, { params })
  return uniqBy(data.features.map(toPlace), ({ id }) => id)
}

function toPlace({ place_name, text, geometry, context = [] }: Feature): Place {
  const [longitude, latitude] = geometry.coordinates
  const area = (kind: string) => context.find(({ id }) => id.includes(kind))
  return {
    address: place_name,
    id: place_name,
    latitude: round(latitude, DECIMALS),
    longitude: round(longitude, DECIMALS),
    countryCode: area('country')?.short_code?.toUpperCase() ?? '',
    zipCode: area('postcode')?.text ?? (Number.isNaN(Number(text)) ? '' : text),
  }
}
