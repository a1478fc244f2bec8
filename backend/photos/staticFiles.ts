import { SITES } from '../sites/sites'

/** The JSON files under `/statics/`, by the rest of their paths. */
export const staticFiles = Object.fromEntries(
  Object.values(SITES).flatMap((site) => Object.entries(site.staticFiles ?? {})),
)
