import { textFieldOf } from '#/core/errors/clientErrors'

/** The form stores a location's identifier, the seller's defaults a record around it. */
export const locationIdOf = (location: unknown): string | undefined =>
  (typeof location === 'string' ? location : textFieldOf(location, 'id')) || undefined
