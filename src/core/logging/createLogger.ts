/*
 * Turns each call into one record, takes the secrets out and hands it to the transports in order.
 * `createLogger` makes the transports once, and the loggers derived through `trace`, `extend` and
 * `monitor` share them. What is thrown while a record is built or sent is swallowed.
 */
import { redact, redactText } from './redact'

type Fields = Record<string, unknown>

export interface LogRecord {
  type: 'debug' | 'info' | 'warn' | 'exception' | 'track'
  message: string
  ctx?: Fields
  debug?: Fields
  e?: { name?: unknown; message?: unknown; stack?: unknown }
  errorID?: string
  traces: Fields
  monitorCode?: string
}

type Transport = (record: LogRecord) => void
export type TransportFactory = (options: LoggerOptions) => Transport

interface LoggerOptions {
  transports: TransportFactory[]
}

export interface AppLogger {
  traces: Fields
  debug(message: string, data?: object): void
  info(message: string, context?: object): void
  track(message: string, context?: object): void
  warn(message: string, context?: object, error?: unknown): void
  exception(error: Error, errorID?: string, context?: object): void
  /** A logger with more traces. It keeps the values that this logger's traces have now. */
  trace(extra: Fields): AppLogger
  /** A logger for an area within this one's: "item", then "item/save". */
  extend(name: string): AppLogger
  /**
   * The code belongs to the returned logger alone: `trace` and `extend` do not pass it on, so
   * `monitor` comes last in a chain.
   */
  monitor(code: string): AppLogger
  metric: { track(code: string, data?: object): void }
}

interface Details {
  ctx?: object
  debug?: object
  error?: unknown
  errorID?: string
}

export function createLogger(options: LoggerOptions, context: Fields): AppLogger {
  return loggerOver(
    options.transports.map((createTransport) => createTransport(options)),
    context,
  )
}

function loggerOver(transports: Transport[], traces: Fields, monitorCode?: string): AppLogger {
  function log(type: LogRecord['type'], message: string, details: Details) {
    if (transports.length === 0) return
    quietly(() => {
      // `redact` copies the traces, which runs any getters among them at the moment of the call,
      // so the root logger reports current values.
      const record = { type, ...withoutSecrets(message, details), traces: redact(traces), monitorCode }
      // Each transport has its own guard, so a throw in one does not keep the record from the
      // next. The outer guard covers the redaction.
      for (const transport of transports) quietly(() => transport(record))
    })
  }

  // The spread runs getters and stores their results, which is why a derived logger keeps the
  // values of its making.
  const trace = (extra: Fields) => loggerOver(transports, { ...traces, ...extra })

  return {
    traces,
    debug: (message, debug) => log('debug', message, { debug }),
    info: (message, ctx) => log('info', message, { ctx }),
    track: (message, ctx) => log('track', `Tracking: ${message}`, { ctx }),
    warn: (message, ctx, error) => log('warn', message, { ctx, error }),
    exception: (error, errorID, ctx) => log('exception', error.message, { ctx, error, errorID }),
    trace,
    // The filter drops a missing parent or an empty name: 'save' under no area gives 'save', under
    // 'item' it gives 'item/save'.
    extend: (name) => trace({ fn: [traces.fn, name].filter(Boolean).join('/') }),
    monitor: (code) => loggerOver(transports, traces, code),
    metric: {
      // `code` comes after the spread, so a field of that name in the data cannot replace it.
      track: (code, data) =>
        log('info', `[${code}] Metric input`, { ctx: { tralixMetrics: { ...data, code } } }),
    },
  }
}

/** Secrets are taken out here, once, so that neither a caller nor a transport has to think of them. */
function withoutSecrets(message: string | undefined, { ctx, debug, error, errorID }: Details) {
  return {
    message: redactText(String(message ?? '')),
    ctx: ctx && redact(ctx),
    debug: debug && redact(debug),
    e: error ? describeError(error) : undefined,
    errorID,
  }
}

function describeError(error: unknown) {
  // The three fields are picked by name because an error's message and stack are not enumerable,
  // and a spread would lose them. A thrown text 'x' becomes a message 'x'.
  const { name, message, stack }: Partial<Error> =
    typeof error === 'object' && error !== null ? error : { message: String(error) }
  return redact({ name, message, stack })
}

function quietly(work: () => void) {
  try {
    work()
  } catch {
    // Logging must never break the work that it describes, and has nowhere to report to.
  }
}
