import { TRALIX_WEBAPP_HOST } from '#/core/settings/webApp'

const webAppHost = TRALIX_WEBAPP_HOST.replace(/^https?:\/\//, '')

/** The place search honours its public token only for the web app's host. */
export const callerHeaders: Record<string, string> = { Origin: webAppHost, Referer: webAppHost }
