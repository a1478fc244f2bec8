import { laterPart } from '#/core/parts/laterPart'

/** Most of the app lies behind this import, and the log-in screen waits for none of it. */
export const signedInPart = laterPart(() => import('./AuthStackContainer'))
