/*
 * Carries a refusal from the place where it is thrown to the response, whose HTTP status repeats
 * the code in the body.
 */
import { ValidationError } from 'yup'

/** Thrown by a call, it becomes the web API's error record. */
export class DepopError extends Error {
  constructor(
    message: string,
    readonly code = 400,
  ) {
    super(message)
  }

  /**
   * A validation message reaches the caller with the default code 400, while an unexpected error
   * is logged and answered with a general text.
   */
  static from(error: unknown): DepopError {
    if (error instanceof DepopError) return error
    if (ValidationError.isError(error)) return new DepopError(error.message)
    console.error(error)
    return new DepopError('Internal server error', 500)
  }

  toResponse(): Response {
    return Response.json({ code: this.code, message: this.message }, { status: this.code })
  }
}
