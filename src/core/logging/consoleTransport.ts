/*
 * Writes log records to the console. Exceptions go to `console.error` and tracking to
 * `console.info`, both uncut; the other types name their own console method, and long messages
 * among them are shortened.
 */
import type { LogRecord, TransportFactory } from './createLogger'

const MAX_MESSAGE_LENGTH = 120

interface ConsoleOptions {
  silent: boolean
  showDebug: boolean
  /** A browser's console folds records away; a phone's would print the traces with every line. */
  showTraces?: boolean
}

export function consoleTransport({ silent, showDebug, showTraces }: ConsoleOptions): TransportFactory {
  return () => (record) => {
    if (silent || (record.type === 'debug' && !showDebug)) return
    const { type, message, ctx, debug, e, traces } = record

    if (type === 'exception') return console.error(headline(record, message), ctx ?? '', '\n', e?.stack)
    if (type === 'track') return console.info(headline(record, message), ctx)

    // A message of 120 characters passes whole; one of 121 is cut and its full text goes into
    // `msg`.
    const isLong = message.length > MAX_MESSAGE_LENGTH
    console[type](headline(record, isLong ? `${message.slice(0, MAX_MESSAGE_LENGTH)}...` : message), {
      data: { ...debug, ...ctx },
      ...(showTraces && { trace: traces }),
      ...(isLong && { msg: { message } }),
    })
  }
}

/**
 * Added after the cut, so the prefix does not count towards the limit: '[item/save] Saved'.
 */
const headline = ({ traces }: LogRecord, message: string) =>
  traces.fn ? `[${traces.fn}] ${message}` : message
