const takers = new Set<() => void>()

/** Takes the browser's Back from all who listened earlier. Gives the function that hands it back. */
export function takeBackKey(onPress: () => void): () => void {
  takers.add(onPress)
  return () => void takers.delete(onPress)
}

const IN_APP = 'in-app'

/** The pages of a frame stay in the history when it has gone, and each would swallow a press unnoticed. */
export function stepOverFrameEntries(): void {
  history.replaceState(null, '')
  history.pushState(IN_APP, '')
}

/**
 * Makes the browser's Back a key like Android's. The app stands on one extra entry of the history and returns
 * to it after each press. Browsers skip an entry that was added without a gesture, so it waits for one.
 */
export function connectBackKey(navigation: { canGoBack(): boolean; goBack(): void }): () => void {
  const connection = new AbortController()
  const { signal } = connection

  function addEntry() {
    if (history.state !== IN_APP) history.pushState(IN_APP, '')
  }

  function press() {
    if (history.state === IN_APP) return
    const onPress = [...takers].at(-1) ?? (navigation.canGoBack() && navigation.goBack)
    if (!onPress) return history.back()
    history.forward()
    onPress()
  }

  window.addEventListener('click', addEntry, { capture: true, signal })
  window.addEventListener('keyup', addEntry, { capture: true, signal })
  window.addEventListener('popstate', press, { signal })
  return () => connection.abort()
}
