import { type ChildProcess, fork } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'

interface Options {
  basePort: number
  /** Left out, the data lives in a temporary folder that `dispose` removes. */
  dataFolder?: string
  /** A folder with the app's browser export, to be served on the base port. */
  webExport?: string
}

/** The local back end as a child process, for `npm start`, tests and benchmarks. */
export class BackendProcess {
  private child?: ChildProcess
  private readonly dataFolder: string

  constructor(private readonly options: Options) {
    this.dataFolder = options.dataFolder ?? mkdtempSync(path.join(tmpdir(), 'tralix-'))
  }

  /** Resolves once every port answers. */
  async start(): Promise<void> {
    const child = fork(path.join(__dirname, 'main.ts'), {
      execArgv: ['--import', 'tsx', '--disable-warning=ExperimentalWarning'],
      env: {
        ...process.env,
        TRALIX_PORT: String(this.options.basePort),
        TRALIX_DATA: this.dataFolder,
        TRALIX_SERVE: this.options.webExport,
      },
    })
    this.child = child
    await new Promise((resolve, reject) => {
      child.once('message', resolve)
      child.once('exit', (code) => reject(new Error(`The local back end ended with code ${code}`)))
    })
  }

  /** The data stays, so `start` goes on where this ended. */
  async stop(signal: NodeJS.Signals = 'SIGTERM'): Promise<void> {
    const { child } = this
    this.child = undefined
    if (child?.kill(signal)) await once(child, 'exit')
  }

  async dispose(): Promise<void> {
    await this.stop()
    if (!this.options.dataFolder) rmSync(this.dataFolder, { recursive: true, force: true })
  }
}
