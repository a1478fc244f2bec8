import { Platform } from 'react-native'
import { localAddress } from './localAddress'

const APP_STORE_URL = process.env.EXPO_PUBLIC_APP_STORE_URL ?? `${localAddress('webApp')}/store/ios`
const PLAY_STORE_URL = process.env.EXPO_PUBLIC_PLAY_STORE_URL ?? `${localAddress('webApp')}/store/android`

/** Where the seller gets a newer version of the app. */
export const STORE_PAGE_URL = Platform.OS === 'ios' ? APP_STORE_URL : PLAY_STORE_URL
