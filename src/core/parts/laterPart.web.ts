import type { LaterPart } from './laterPart'

const RETRY_DELAY_MS = 5000

let resolveStart: () => void
const startEnded = new Promise<void>((resolve) => {
  resolveStart = resolve
})

export function endStart(): void {
  resolveStart()
}

/** Each part fetches itself once the start is over, so that losing the network later breaks no screen. */
export function laterPart<Module>(importModule: () => Promise<Module>): LaterPart<Module> {
  let loaded: Module | undefined
  let announce: (module: Module) => void
  const arrival = new Promise<Module>((resolve) => {
    announce = resolve
  })

  async function load() {
    loaded ??= await importModule()
    announce(loaded)
    return loaded
  }

  function keepFetching() {
    load().catch(() => setTimeout(keepFetching, RETRY_DELAY_MS))
  }
  startEnded.then(keepFetching)

  return {
    get loaded() {
      return loaded
    },
    load,
    whenLoaded: () => arrival,
  }
}
