import { BackHandler } from 'react-native'

/** Takes Android's back key from all who listened earlier. Gives the function that hands it back. */
export function takeBackKey(onPress: () => void): () => void {
  const listener = BackHandler.addEventListener('hardwareBackPress', () => {
    onPress()
    return true
  })
  return () => listener.remove()
}

// On a phone the navigation's container listens to the key by itself.
export function connectBackKey(_navigation: { canGoBack(): boolean; goBack(): void }): () => void {
  return () => {}
}
