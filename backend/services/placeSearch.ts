/*
 * Answers geocoding requests from the fixed list of areas. A query is either a coordinate pair,
 * which sorts all areas by distance, or words, which are ranked by name; the result is cut to the
 * limit and turned into GeoJSON features.
 */
import { sortBy } from 'es-toolkit'
import { Hono } from 'hono'
import { rankByWords } from '../catalogue/rankByWords'
import { crossOrigin } from '../crossOrigin'
import { AREAS, type Area } from './places'

const POINT = /^(-?[\d.]+),(-?[\d.]+)$/

/** Stands in for the Mapbox Geocoding API. */
export const placeSearch = new Hono()
  .basePath('/geocoding/v5/mapbox.places')
  .use(crossOrigin)
  .get('/:file', (c) => {
    const [, query] = c.req.param('file').match(/^(.+)\.json$/s) ?? []
    if (!query) return c.json({ message: 'Not Found' }, 404)
    if (!c.req.query('access_token')?.startsWith('pk.')) {
      return c.json({ message: 'Not Authorized - Invalid Token' }, 401)
    }
    const found = areasFor(query).slice(0, Number(c.req.query('limit') ?? 5))
    return c.json({ type: 'FeatureCollection', query: [query], features: found.map(toFeature) })
  })

function areasFor(query: string): Area[] {
  // "-0.1,51.5" gives NaN for the whole match, which is skipped, then -0.1 and 51.5. A query that
  // is no pair leaves both undefined and is searched as words.
  const [, longitude, latitude] = (query.match(POINT) ?? []).map(Number)
  if (longitude !== undefined && latitude !== undefined) {
    return sortBy(AREAS, [({ point }) => Math.hypot(point[0] - longitude, point[1] - latitude)])
  }
  if (!/[\p{L}\p{N}]/u.test(query)) return []
  return rankByWords(AREAS, query, ({ text, fullName }) => ({ name: text, context: fullName }))
}

/**
 * Only countries have a code, so JSON leaves short_code out for the other kinds.
 */
const asContext = ({ kind, text, countryCode }: Area) => ({
  id: `${kind}.${text}`,
  text,
  short_code: countryCode,
})

const toFeature = (area: Area) => ({
  ...asContext(area),
  place_name: area.fullName,
  geometry: { type: 'Point', coordinates: area.point },
  ...(area.within.length > 0 && { context: area.within.map(asContext) }),
})
