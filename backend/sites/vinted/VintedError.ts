/*
 * Turns whatever a Vinted call throws into the site's JSON error record. Code throws a
 * VintedError, often through invalid, and the calls' error handler passes everything through from
 * and then toResponse.
 */
import { ValidationError } from 'yup'

const ERRORS = {
  validation_error: { status: 400, code: 99, message: 'Sorry, there are some errors' },
  invalid_authentication_token: { status: 401, code: 100, message: 'Invalid authentication token' },
  not_found: { status: 404, code: 104, message: 'Content not found' },
  server_error: { status: 500, code: 105, message: 'Server error' },
  access_denied: { status: 403, code: 106, message: 'Access denied' },
  rate_limit_exceeded: { status: 429, code: 107, message: 'Request rate limit exceeded' },
  entity_2fa_required: { status: 401, code: 131, message: 'Verification required' },
}

export type MessageCode = keyof typeof ERRORS

/** Thrown by a call, it becomes the site's error record. */
export class VintedError extends Error {
  constructor(
    readonly messageCode: MessageCode,
    readonly fieldErrors: string[] = [],
  ) {
    super(messageCode)
  }

  static from(error: unknown): VintedError {
    // An error that already has its code passes unchanged. Without this step it would end as a
    // server error.
    if (error instanceof VintedError) return error
    if (ValidationError.isError(error)) return invalid(...error.errors)
    // An unexpected error is logged here because the response tells nothing of its cause.
    console.error(error)
    return new VintedError('server_error')
  }

  toResponse(): Response {
    // The status goes to the HTTP response and stays out of the body: not_found answers 404 with
    // code 104 in the record.
    const { status, ...record } = ERRORS[this.messageCode]
    const errors = this.fieldErrors.map((value) => ({ value }))
    return Response.json({ ...record, message_code: this.messageCode, errors }, { status })
  }
}

export const invalid = (...fieldErrors: string[]) => new VintedError('validation_error', fieldErrors)
