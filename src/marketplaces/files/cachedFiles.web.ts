import type { FileCache } from './FileCache'

const blobAt = async (path: string) => (await fetch(path)).blob()

export const cachedFiles: FileCache = {
  write: async (bytes) => URL.createObjectURL(new Blob([bytes])),
  read: async (path) => new Uint8Array(await (await blobAt(path)).arrayBuffer()),
  size: async (path) => (await blobAt(path)).size,
  remove: (path) => URL.revokeObjectURL(path),
}
