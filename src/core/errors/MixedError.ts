import { textFieldOf } from './clientErrors'

/** Several failures of one operation. The handler logs each of them and shows them as one message. */
export class MixedError extends Error {
  static readonly multipleErrorsMessagePrefix = 'Multiple errors received'

  override name = 'MixedError'
  readonly errors: readonly unknown[]

  constructor(errors: readonly unknown[]) {
    super(MixedError.toString(errors))
    this.errors = errors
  }

  static getErrorMessages(errors: readonly unknown[]): string[] {
    return errors.map((error) => `\n  - ${textFieldOf(error, 'message') ?? ''}`)
  }

  static override toString(errors: readonly unknown[] = []): string {
    return `${MixedError.multipleErrorsMessagePrefix}: ${MixedError.getErrorMessages(errors).join(',')}`
  }

  override toString(): string {
    return `${this.message}\n  - Stack: ${this.stack}`
  }
}
