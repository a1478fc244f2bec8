/*
 * Sorts failures into handled and unhandled ones and turns them into event properties. An alert to
 * the team or the general apology in the message makes a failure unhandled, and its source is then
 * 'product'.
 */
import type { HandledErrorType } from '#/core/errors/HandledErrorType'

const UNHANDLED_MESSAGE_START = "Oh no, an error occurred. We're sorry about that."

export function getErrorStatus({ alertTeam, context }: HandledErrorType): 'handled' | 'unhandled' {
  return alertTeam || String(context.parsedMessage).includes(UNHANDLED_MESSAGE_START)
    ? 'unhandled'
    : 'handled'
}

/** A failure as properties of a product-analytics event. */
export function buildErrorMetadata(error: HandledErrorType) {
  const status = getErrorStatus(error)
  return {
    error_status: status,
    error_id: error.errorID,
    error_user_message: error.message,
    error_source_message: error.context.originalMessage ?? '',
    error_source: status === 'unhandled' ? 'product' : 'behavior',
  }
}
