/*
 * Gives the web app's address, by default the local back end's.
 */
import { localAddress } from './localAddress'

export const TRALIX_WEBAPP_HOST = process.env.EXPO_PUBLIC_WEB_APP_URL ?? localAddress('webApp')
