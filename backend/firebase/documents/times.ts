// Times of documents are microseconds since 1970.

export function formatTime(time: number): string {
  // 1500042 becomes 1970-01-01T00:00:01.500 and then 042, padded so that its zero is kept.
  const milliseconds = new Date(Math.floor(time / 1000)).toISOString().slice(0, -1)
  return `${milliseconds}${String(time % 1000).padStart(3, '0')}Z`
}

export function parseTime(text: string): number {
  // Padding on the right makes ".5" 500000 microseconds; digits after the sixth are dropped.
  const fraction = /\.(\d{1,6})/.exec(text)?.[1] ?? ''
  return Date.parse(text.replace(/\.\d+/, '')) * 1000 + Number(fraction.padEnd(6, '0'))
}

export function timeToToken(time: number): string {
  return btoa(String(time))
}

export function tokenToTime(token: string): number {
  return Number(atob(token))
}
