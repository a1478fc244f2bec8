import { attempt } from 'es-toolkit/util'
import type { Schema } from 'yup'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { isRecord } from '#/model/storedValues'

/** What a marketplace's answer says, or nothing when it has another shape. A text is read as JSON. */
export function readAnswer<Answer>(schema: Schema<Answer>, body: unknown): Answer | undefined {
  // The reason is dropped on purpose: it quotes the answer, which may hold tokens.
  const [, answer] = attempt(() => schema.validateSync(typeof body === 'string' ? JSON.parse(body) : body))
  return answer ?? undefined
}

/** Of a write whose answer holds nothing that we need: a page, or half an answer, is no yes. */
export const isEmptyOrRecord = (body: unknown) => body === '' || isRecord(body)

export class UnreadableAnswerError extends TralixError {
  constructor(marketplace: string, request?: string) {
    super(errorMessagesDict.errors.unexpectedRequestResponse, { allowRetry: true }, { marketplace, request })
  }
}

/** For `readAnswer(…) ?? unreadable(…)`. */
export function unreadable(marketplace: string, request?: string): never {
  throw new UnreadableAnswerError(marketplace, request)
}
