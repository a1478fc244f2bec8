/*
 * Answers single requests from the same store, access checks and query code as the channels use.
 * The keys of documentRequests are the method names by which a handler is looked up, and each
 * handler receives the caller, the request body and the parent path. Nothing is remembered between
 * calls.
 */
import { RpcError } from '../../RpcError'
import { formatTime } from '../times'
import { toValue } from '../values'
import type { Caller } from './Caller'
import { commitWrites, type Write } from './commitWrites'
import { type StructuredQuery, selectByQuery } from './selections'

interface CountRequest {
  structuredAggregationQuery: {
    structuredQuery: StructuredQuery
    aggregations: { alias: string; count?: object }[]
  }
}

/** What the client asks beside its channels: the reads and the end of a transaction, and counts. */
export const documentRequests = {
  batchGet(caller: Caller, { documents }: { documents: string[] }) {
    const readTime = formatTime(caller.store.now())
    return documents.map((name) => {
      // One name that the caller may not read throws and so fails the whole batch.
      const document = caller.store.read(caller.pathToRead(name))
      // A deleted document can still have a record, so missing fields count as missing.
      return document?.fields ? { found: caller.describe(document), readTime } : { missing: name, readTime }
    })
  },

  commit: (caller: Caller, { writes = [] }: { writes?: Write[] }) => commitWrites(caller, writes),

  runAggregationQuery(caller: Caller, request: CountRequest, parent: string) {
    const { structuredQuery, aggregations } = request.structuredAggregationQuery
    if (!aggregations.every(({ count }) => count))
      throw new RpcError('UNIMPLEMENTED', 'Only counts are served.')
    const selection = selectByQuery(caller, parent, structuredQuery)
    // Counted after the query's cursors and limit: with a limit of 10 and 25 matches the count is
    // 10. Each alias gets this same number.
    const count = toValue(selection.pick(selection.candidates()).length)
    const aggregateFields = Object.fromEntries(aggregations.map(({ alias }) => [alias, count]))
    return [{ result: { aggregateFields }, readTime: formatTime(caller.store.now()) }]
  },
}
