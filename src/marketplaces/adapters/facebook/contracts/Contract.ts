import { attempt } from 'es-toolkit'
import type { Schema } from 'yup'
import { isRecord } from '#/model/storedValues'

/** An operation with the shapes of its input and its answer. It tells us early when Facebook changes one. */
export type Contract<Input, Request> = {
  key: string
  inputSchema: Schema<Input>
  outputSchema: Schema
  onBeforeSend(input: Input): Promise<Request>
}

export type RuntimeAdapter<Request> = {
  send(request: Request): Promise<unknown>
  /** Hears of an answer that breaks its schema. */
  onError(error: Error, contract: { key: string }): void
}

/** A wrong input sends nothing. A wrong answer is reported, and given all the same. */
export function underContract<Input, Request>(
  contract: Contract<Input, Request>,
  { send, onError }: RuntimeAdapter<Request>,
) {
  return async (input: Input) => {
    const answer = await send(await contract.onBeforeSend(contract.inputSchema.validateSync(input)))
    // The validator's message would quote a text, which may be a page with the token.
    const [error] = attempt<unknown, Error>(() =>
      contract.outputSchema.validateSync(isRecord(answer) ? answer : null),
    )
    if (error) onError(error, contract)
    return answer
  }
}
