/** The JSON files under `/statics/`, by the rest of their paths. */
export const staticFiles: Record<string, object> = {}
