import axios from 'axios'
import { getImageServerHostV3 } from '#/core/settings/imageServer'

/** A public file of the image server; the request carries no token. */
export async function getStaticJSONAsset<Asset = unknown>(path: string): Promise<Asset> {
  const { data } = await axios.get<Asset>(`${getImageServerHostV3()}/statics/${path.replace(/^\//, '')}`)
  return data
}
