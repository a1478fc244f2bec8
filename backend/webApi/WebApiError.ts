import { ValidationError } from 'yup'
import { RpcError } from '../firebase/RpcError'
import { randomId } from '../randomId'

/** Thrown by an endpoint, it becomes the error body whose message the app shows to the seller. */
export class WebApiError extends Error {
  constructor(
    readonly httpCode: number,
    message: string,
    readonly allowRetry = httpCode >= 500,
  ) {
    super(message)
  }

  static from(error: unknown): WebApiError {
    if (error instanceof WebApiError) return error
    if (ValidationError.isError(error)) return new WebApiError(400, error.message)
    const { httpStatus, message } = RpcError.from(error, 'INTERNAL')
    return new WebApiError(httpStatus, message)
  }

  toResponse(): Response {
    const { message, allowRetry, httpCode } = this
    return Response.json(
      { tralixError: { message, allowRetry, httpCode, errorID: randomId() } },
      { status: httpCode },
    )
  }
}
