/** Code that the first screen does not need. In a browser it is a download of its own. */
export interface LaterPart<Module> {
  /** Nothing until it has arrived. */
  readonly loaded: Module | undefined
  /** Fetches it now. Fails as a request does, and may then be called again. */
  load(): Promise<Module>
  /** For work in the background: waits until it has come by itself, however many tries that takes. */
  whenLoaded(): Promise<Module>
}

/** A phone's bundle holds every part: there babel.config.js makes a `require` of the `import()` given here. */
export function laterPart<Module>(importModule: () => Promise<Module>): LaterPart<Module> {
  const load = async () => importModule()
  return {
    get loaded() {
      return importModule() as Module
    },
    load,
    whenLoaded: load,
  }
}

/** Says that the first screen is drawn. */
export function endStart(): void {}
