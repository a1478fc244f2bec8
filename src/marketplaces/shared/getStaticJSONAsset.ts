import axios from 'axios'
import { getImageServerHostV3 } from '#/core/settings/imageServer'
import { timeLimit } from '#/marketplaces/requests/timeLimit'

/** A public file of the image server; the request carries no token. */
export async function getStaticJSONAsset<Asset = unknown>(path: string): Promise<Asset> {
  const url = `${getImageServerHostV3()}/statics/${path.replace(/^\//, '')}`
  const { data } = await axios.get<Asset>(url, { signal: timeLimit() })
  return data
}
