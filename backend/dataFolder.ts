/*
 * Resolves the folder at import, against the working directory if relative.
 */
import path from 'node:path'

export const dataFolder = path.resolve(process.env.TRALIX_DATA ?? '.data')
