import { sharedContext, sharedTypes } from './sharedContext'

type PageScriptRunner = (script: { url: string; actions: unknown[] }) => Promise<unknown>

declare module './sharedContext' {
  interface SharedServices {
    ExecPageScript: PageScriptRunner
  }
}

const boundRunner = sharedContext.resolve(sharedTypes.ExecPageScript)

/** A phone has no browser tab to run a script in: unless a runner is bound, nothing happens. */
export function ExecPageScript(): PageScriptRunner {
  return sharedContext.isBound(sharedTypes.ExecPageScript) ? boundRunner() : async () => undefined
}
