import { Linking } from 'react-native'
import { handleException } from '#/core/errors/handleException'

/** Opens an address outside the app. */
export function openLink(address: string): void {
  // The system's own error quotes the address, which may hold a token.
  Linking.openURL(address).catch(() => handleException(new Error('The system could not open a link')))
}
