/*
 * Brings whatever a call throws into one JSON shape: `from` keeps errors of this class, maps yup's
 * to 422 and all others to 500, and `toResponse` writes the record.
 */
import { ValidationError } from 'yup'

/** Thrown by a call, it becomes the site's error record. */
export class GrailedError extends Error {
  constructor(
    readonly status: number,
    readonly errorId: string,
    message: string,
  ) {
    super(message)
  }

  static from(error: unknown): GrailedError {
    if (error instanceof GrailedError) return error
    if (ValidationError.isError(error)) return invalid(error.message)
    // Only unexpected errors are logged; the caller gets a general message instead of theirs.
    console.error(error)
    return new GrailedError(500, 'internal', 'Something went wrong.')
  }

  toResponse(): Response {
    const { status, errorId, message } = this
    return Response.json({ error: { error_id: errorId, message } }, { status })
  }
}

export const invalid = (message: string) => new GrailedError(422, 'invalid', message)

export const forbidden = (message: string) => new GrailedError(403, 'forbidden', message)
