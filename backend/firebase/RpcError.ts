/**
 * Gives each refusal one status name and derives from it both the HTTP status and the gRPC code,
 * so the two cannot disagree. Errors enter by name, by HTTP status or as anything caught, and
 * leave as a JSON body or a whole response.
 */
const STATUSES = {
  INVALID_ARGUMENT: { http: 400, grpc: 3 },
  DEADLINE_EXCEEDED: { http: 504, grpc: 4 },
  NOT_FOUND: { http: 404, grpc: 5 },
  ALREADY_EXISTS: { http: 409, grpc: 6 },
  PERMISSION_DENIED: { http: 403, grpc: 7 },
  RESOURCE_EXHAUSTED: { http: 429, grpc: 8 },
  FAILED_PRECONDITION: { http: 400, grpc: 9 },
  UNIMPLEMENTED: { http: 501, grpc: 12 },
  INTERNAL: { http: 500, grpc: 13 },
  UNAVAILABLE: { http: 503, grpc: 14 },
  DATA_LOSS: { http: 500, grpc: 15 },
  UNAUTHENTICATED: { http: 401, grpc: 16 },
} as const

type RpcStatus = keyof typeof STATUSES

/** A refusal of the documents or of a callable function. */
export class RpcError extends Error {
  readonly httpStatus: number
  readonly grpcCode: number

  constructor(
    readonly status: RpcStatus,
    message: string,
  ) {
    super(message)
    this.httpStatus = STATUSES[status].http
    this.grpcCode = STATUSES[status].grpc
  }

  static ofHttpStatus(httpStatus: number, message: string): RpcError {
    // Several names share a number, and the first in the table wins: 400 gives INVALID_ARGUMENT,
    // not FAILED_PRECONDITION, so the table's order matters. A number that is not there, such as
    // 418, becomes INTERNAL and is answered with 500.
    const statuses = Object.keys(STATUSES) as RpcStatus[]
    return new RpcError(
      statuses.find((status) => STATUSES[status].http === httpStatus) ?? 'INTERNAL',
      message,
    )
  }

  /** Anything but a refusal is a fault of the back end, and is logged. */
  static from(error: unknown, unexpected: RpcStatus): RpcError {
    if (error instanceof RpcError) return error
    console.error(error)
    return new RpcError(unexpected, 'The local back end failed; its console says why.')
  }

  get body() {
    return { error: { code: this.httpStatus, message: this.message, status: this.status } }
  }

  toResponse(): Response {
    return Response.json(this.body, { status: this.httpStatus })
  }
}
