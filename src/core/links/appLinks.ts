import { Linking } from 'react-native'
import type { ReturnListener } from './ReturnListener'

/** Opens a page of the web app that comes back by one of the app's own links. */
export async function openReturningPage(url: string): Promise<void> {
  await Linking.openURL(url)
}

/** Gives the function that ends the listening. */
export function listenToAppLinks({ onLink }: ReturnListener): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => onLink(url))
  return () => subscription.remove()
}
