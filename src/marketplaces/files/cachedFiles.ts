import { File, Paths } from 'expo-file-system'
import { randomStr } from '#/core/text/randomStr'
import type { FileCache } from './FileCache'

export const cachedFiles: FileCache = {
  async write(bytes) {
    const file = new File(Paths.cache, `download-${randomStr(20)}`)
    await file.write(bytes)
    return file.uri
  },
  read: async (path) => new File(path).bytes(),
  size: async (path) => new File(path).size,
  remove(path) {
    const file = new File(path)
    if (file.exists) file.delete()
  },
}
