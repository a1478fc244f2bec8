/*
 * Builds a listing's path, such as /items/42-item, and its full address by country.
 */
import { getVintedUrls } from '#/model/marketplaces/constants/vinted'
import type { Country } from '../../catalogue/Country'

export const itemPath = (id: string) => `/items/${id}-item`

export const itemUrl = (id: string, country: Country) => getVintedUrls(country).baseUrl + itemPath(id)
