/*
 * Keeps a client's targets in step with the store. Adding a target sends its first result between
 * ADD and CURRENT and then registers it; from then on each commit is matched against the
 * registered targets, and those it touches are evaluated again. What is sent is the difference
 * between the new result and the versions remembered in told, so that map must mirror what went
 * down the channel. A snapshot end closes each round of differences.
 */
import { RpcError } from '../../RpcError'
import type { StoredChange, StoredDocument } from '../DocumentStore'
import { formatTime, parseTime, timeToToken, tokenToTime } from '../times'
import type { Caller } from './Caller'
import { type Selection, type StructuredQuery, selectByName, selectByQuery } from './selections'
import type { WebChannel } from './WebChannel'

type TargetRequest = { targetId: number; resumeToken?: string; readTime?: string } & (
  | { documents: { documents: string[] } }
  | { query: { parent: string; structuredQuery: StructuredQuery } }
)

type ListenRequest = { addTarget: TargetRequest } | { removeTarget: number }

interface Target {
  id: number
  selection: Selection
  /** By path, the version that the client has of each document in the result. */
  told: Map<string, number>
}

/** The listeners of one client. A single read is a listener that ends after its first snapshot. */
export class ListenStream {
  private readonly targets = new Map<number, Target>()

  constructor(
    private readonly channel: WebChannel,
    private readonly caller: Caller,
  ) {
    // The subscription starts here, and what onCommit returns becomes the abort listener, so it
    // runs when the channel closes.
    channel.closed.addEventListener(
      'abort',
      caller.store.onCommit((changes) => this.hear(changes)),
    )
  }

  receive(request: ListenRequest): void {
    if ('removeTarget' in request) {
      this.targets.delete(request.removeTarget)
      this.sendTargetChange('REMOVE', [request.removeTarget])
      return
    }
    try {
      this.add(request.addTarget)
    } catch (error) {
      // A target that fails is answered with a REMOVE that carries the cause, so the channel and
      // its other targets carry on.
      const { grpcCode, message } = RpcError.from(error, 'DATA_LOSS')
      this.sendTargetChange('REMOVE', [request.addTarget.targetId], { cause: { code: grpcCode, message } })
    }
  }

  private add(request: TargetRequest) {
    const { targetId: id, resumeToken, readTime } = request
    const selection =
      'documents' in request
        ? selectByName(this.caller, request.documents.documents)
        : selectByQuery(this.caller, request.query.parent, request.query.structuredQuery)
    const target: Target = { id, selection, told: new Map() }
    // The token wins over the read time. With neither, the listener is new and has no earlier
    // state to correct.
    const resumedFrom = resumeToken ? tokenToTime(resumeToken) : readTime ? parseTime(readTime) : undefined

    this.sendTargetChange('ADD', [id])
    // Since told starts empty, the whole result is sent again after the reset, not just what
    // changed since the token.
    if (resumedFrom !== undefined) this.sendTargetChange('RESET', [id])
    this.sendDifferences(target, resumedFrom)
    this.sendTargetChange('CURRENT', [id], this.present())
    this.sendSnapshotEnd()
    // Registered last, so a target whose selection or first snapshot throws never hears of
    // commits. Nothing here awaits, so no commit can slip in between the snapshot and this line.
    this.targets.set(id, target)
  }

  private hear(changes: StoredChange[]) {
    const touched = [...this.targets.values()].filter(({ selection }) =>
      changes.some(({ path }) => selection.covers(path)),
    )
    // All touched targets send their differences before the one snapshot end, so a commit that
    // affects two queries arrives as one snapshot.
    for (const target of touched) this.sendDifferences(target)
    if (touched.length > 0) this.sendSnapshotEnd()
  }

  /** A client that resumes may hold any document that has changed since, so it hears of all those. */
  private sendDifferences(target: Target, resumedFrom = Number.POSITIVE_INFINITY) {
    const { id, selection, told } = target
    const candidates = selection.candidates()
    const result = new Map(selection.pick(candidates).map(({ path, updated }) => [path, updated]))

    // Goes through the candidates rather than the result, because deleted documents and those that
    // no longer match appear only there.
    for (const document of candidates) {
      const { path, updated } = document
      if (!result.has(path)) {
        // Resumed from time 100, a document outside the result is reported if it changed at 120
        // but not at 90. Without a resume time the limit is infinity, and only documents already
        // told can depart.
        if (told.has(path) || updated > resumedFrom) this.sendDeparture(document, target)
      } else if (told.get(path) !== updated) {
        this.channel.send({ documentChange: { document: this.caller.describe(document), targetIds: [id] } })
      }
    }
    target.told = result
  }

  private sendDeparture(document: StoredDocument, { id, told }: Target) {
    const [name, removedTargetIds] = [this.caller.nameOf(document.path), [id]]
    if (!document.fields) {
      const readTime = formatTime(document.updated)
      this.channel.send({ documentDelete: { document: name, readTime, removedTargetIds } })
    } else if (told.get(document.path) === document.updated) {
      // Unchanged, but pushed out by a limit.
      this.channel.send({ documentRemove: { document: name, removedTargetIds } })
    } else {
      // The document still exists but has a version the client was not told of here, so its new
      // content goes along with the removal.
      this.channel.send({ documentChange: { document: this.caller.describe(document), removedTargetIds } })
    }
  }

  /** Only on this does the client show what came before. */
  private sendSnapshotEnd() {
    this.sendTargetChange('NO_CHANGE', [], this.present())
  }

  private sendTargetChange(targetChangeType: string, targetIds: number[], details?: object) {
    this.channel.send({ targetChange: { targetChangeType, targetIds, ...details } })
  }

  private present() {
    const time = this.caller.store.now()
    return { readTime: formatTime(time), resumeToken: timeToToken(time) }
  }
}
