import { localAddress } from './localAddress'

export const WEB_APP_URL = process.env.EXPO_PUBLIC_WEB_APP_URL ?? localAddress('webApp')
