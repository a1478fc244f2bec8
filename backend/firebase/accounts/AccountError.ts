/** A refusal of the accounts. The client makes its error codes of these messages. */
export class AccountError extends Error {
  constructor(
    message:
      | 'API_KEY_INVALID'
      | 'EMAIL_EXISTS'
      | 'EMAIL_NOT_FOUND'
      | 'INVALID_EMAIL'
      | 'INVALID_LOGIN_CREDENTIALS'
      | 'MISSING_PASSWORD'
      | 'TOKEN_EXPIRED'
      | 'USER_NOT_FOUND'
      | 'WEAK_PASSWORD : Password should be at least 6 characters',
  ) {
    super(message)
  }
}
