// In a script the quotes around it may be escaped.
const PAGE_TOKEN = /["|\\]([\w-]{15}:\d+:\d+)["|\\]/

export const readPageToken = (page: string) => PAGE_TOKEN.exec(page)?.[1]

/** An answer as it may be logged. A page holds the token. */
export function loggable(answer: unknown): string {
  if (typeof answer !== 'string') return JSON.stringify(answer)
  return /^\s*</.test(answer) || readPageToken(answer) ? '[a page]' : answer
}
