import { ValidationError } from 'yup'
import { lookUp } from '#/model/lookUp'

const STATUSES = {
  AuthenticationError: 401,
  InvalidCsrfTokenError: 403,
  InsufficientPrivilegesError: 403,
  ProfilePhoneRequiredError: 403,
  NotFoundError: 404,
  InternalError: 500,
}

/** Thrown by a call, it becomes the site's error record. */
export class PoshmarkError extends Error {
  constructor(
    readonly errorType: keyof typeof STATUSES | (string & {}),
    readonly userMessage?: string,
  ) {
    super(errorType)
  }

  static from(error: unknown): PoshmarkError {
    if (error instanceof PoshmarkError) return error
    if (ValidationError.isError(error)) return invalid(error.message)
    console.error(error)
    return new PoshmarkError('InternalError')
  }

  /** The `detail` of a refusal is an error's type when it reads like one, else a message for the seller. */
  static switchedOn(detail = 'Poshmark cannot accept this at the moment.'): PoshmarkError {
    return /^\w+Error$/.test(detail) ? new PoshmarkError(detail) : invalid(detail)
  }

  toResponse(): Response {
    const { errorType, userMessage } = this
    const statusCode = lookUp(STATUSES, errorType) ?? 400
    return Response.json({ error: { errorType, userMessage, statusCode } }, { status: statusCode })
  }
}

export const invalid = (userMessage: string) => new PoshmarkError('ValidationError', userMessage)
