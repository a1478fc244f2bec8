import { localAddress } from './localAddress'

/** The base address, without a closing slash, of the server of photos and static files. */
export function getImageServerHostV3(): string {
  return process.env.EXPO_PUBLIC_IMAGE_SERVER_URL || localAddress('photos')
}
