/*
 * Expands two short tables of towns into the flat list of areas that can be searched. Each town
 * yields a place, a postcode and a region, linked to the larger areas around them, and each table
 * adds its country once at the end.
 */
import { uniqBy } from 'es-toolkit'

export interface Area {
  kind: 'country' | 'region' | 'place' | 'postcode'
  text: string
  fullName: string
  point: [longitude: number, latitude: number]
  countryCode?: string
  /** The larger areas in which it lies, the smallest first. */
  within: Area[]
}

/**
 * Latitude comes before longitude here, the reverse of an Area's point. A new row must keep this
 * order, as both are plain numbers and the compiler can't tell them apart.
 */
type Town = [name: string, region: string, postcode: string, latitude: number, longitude: number]

const US_TOWNS: Town[] = [
  ['Atlanta', 'Georgia', '30303', 33.748992, -84.390264],
  ['Austin', 'Texas', '78701', 30.2711286, -97.7436995],
  ['Beverly Hills', 'California', '90210', 34.06965, -118.396306],
  ['Boston', 'Massachusetts', '02108', 42.355433, -71.060511],
  ['Brooklyn', 'New York', '11201', 40.6526006, -73.9497211],
  ['Chicago', 'Illinois', '60601', 41.875562, -87.624421],
  ['Denver', 'Colorado', '80202', 39.739236, -104.984862],
  ['Houston', 'Texas', '77002', 29.758938, -95.367697],
  ['Los Angeles', 'California', '90012', 34.053691, -118.242766],
  ['Miami', 'Florida', '33130', 25.774173, -80.19362],
  ['New York City', 'New York', '10001', 40.712749, -74.005994],
  ['Philadelphia', 'Pennsylvania', '19107', 39.952724, -75.163526],
  ['Phoenix', 'Arizona', '85004', 33.448437, -112.074141],
  ['Portland', 'Oregon', '97205', 45.520247, -122.674194],
  ['Portland', 'Maine', '04101', 43.657361, -70.258662],
  ['San Francisco', 'California', '94103', 37.779238, -122.419359],
  ['Seattle', 'Washington', '98101', 47.603832, -122.330062],
]

const UK_TOWNS: Town[] = [
  ['Belfast', 'Northern Ireland', 'BT1 5GS', 54.596391, -5.930183],
  ['Birmingham', 'England', 'B1 1BB', 52.479699, -1.902691],
  ['Bristol', 'England', 'BS1 5TR', 51.453802, -2.597298],
  ['Cardiff', 'Wales', 'CF10 1EP', 51.481655, -3.179193],
  ['Edinburgh', 'Scotland', 'EH1 1YZ', 55.953346, -3.188375],
  ['Glasgow', 'Scotland', 'G1 1XQ', 55.861155, -4.250169],
  ['Leeds', 'England', 'LS1 1UR', 53.797418, -1.543794],
  ['London', 'England', 'E1 6AN', 51.507322, -0.127647],
  ['Manchester', 'England', 'M1 1AE', 53.479489, -2.245115],
]

/**
 * The row for Boston gives "Boston, Massachusetts, United States", "Boston, Massachusetts 02108,
 * United States" and "Massachusetts, United States".
 */
function areasOf(name: string, countryCode: string, centre: Area['point'], towns: Town[]): Area[] {
  const country: Area = {
    kind: 'country',
    text: name,
    fullName: name,
    point: centre,
    countryCode,
    within: [],
  }
  const inTowns = towns.flatMap(([town, regionName, postcode, latitude, longitude]) => {
    // All three areas of a town share the town's coordinates. The country is appended last, which
    // keeps the surrounding areas in order from smallest to largest.
    const area = (kind: Area['kind'], text: string, start: string, within: Area[]): Area => ({
      kind,
      text,
      fullName: `${start}, ${name}`,
      point: [longitude, latitude],
      within: [...within, country],
    })
    // Made anew for every town, so several towns of one region produce equal copies, which are
    // dropped at the end.
    const region = area('region', regionName, regionName, [])
    const place = area('place', town, `${town}, ${regionName}`, [region])
    return [place, area('postcode', postcode, `${town}, ${regionName} ${postcode}`, [place, region]), region]
  })
  // The full name decides what is a duplicate, so Portland in Oregon and Portland in Maine both
  // stay. Of equal regions the first is kept: California therefore lies at the coordinates of
  // Beverly Hills, its first town in the table.
  return [...uniqBy(inTowns, ({ fullName }) => fullName), country]
}

/** All that the local place search knows. */
export const AREAS = [
  ...areasOf('United States', 'us', [-97.922211, 39.381266], US_TOWNS),
  ...areasOf('United Kingdom', 'gb', [-2.36967, 54.237933], UK_TOWNS),
]
