import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, renameSync, writeFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import path from 'node:path'
import { randomId } from '../randomId'
import { type Rendition, render } from './render'

const digest = (content: string | Uint8Array) => createHash('sha256').update(content).digest('hex')

/** Photos as files. A file is named by a digest of its id, so no id can lead out of the folder. */
export class PhotoStore {
  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true })
  }

  /** Gives the id, which is the photo's path on the server. A photo of the same id is replaced. */
  store(bytes: Uint8Array, id = `images/${randomId()}`): string {
    this.write(digest(id), bytes)
    return id
  }

  /** The bytes as they were stored. */
  original(id: string): Promise<Buffer<ArrayBuffer> | undefined> {
    return this.read(digest(id))
  }

  /** Made at the first request and kept. Rejects when what was stored is no picture. */
  async rendition(id: string, wanted: Rendition): Promise<Uint8Array | undefined> {
    const original = await this.original(id)
    if (!original) return undefined
    // Named by content, so that a replaced photo never shows its predecessor.
    const name = digest(digest(original) + JSON.stringify(wanted))
    const kept = await this.read(name)
    if (kept) return kept
    const made = await render(original, wanted)
    this.write(name, made)
    return made
  }

  private async read(name: string) {
    const file = path.join(this.folder, name)
    return existsSync(file) ? readFile(file) : undefined
  }

  /** Neither a reader nor a killed process is left with half a file. */
  private write(name: string, bytes: Uint8Array) {
    const file = path.join(this.folder, name)
    writeFileSync(`${file}.part`, bytes)
    renameSync(`${file}.part`, file)
  }
}
