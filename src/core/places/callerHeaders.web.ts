/** A browser names the calling page by itself, and lets no script name another. */
export const callerHeaders: Record<string, string> = {}
