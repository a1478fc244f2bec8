/*
 * Reads the seller's id, username and email out of Depop's home page, which comes in two forms. If
 * the page carries page data, the user is taken from that JSON; otherwise a pattern picks an
 * escaped record out of the text. Both ways end in a schema check, and a user that does not pass
 * it is reported as logged out. Text that cannot be parsed is a separate failure.
 */
import { attempt } from 'es-toolkit'
import { object, string } from 'yup'
import { fieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { pageDataOf } from '#/marketplaces/requests/pageDataOf'
import { readAnswer, unreadable } from '#/marketplaces/requests/readAnswer'
import { isRecord } from '#/model/storedValues'

const ESCAPED_USER = /x-user-data\\":\\"(.*?)\\"\}\}\]/

const depopUserSchema = object({
  id: string().required(),
  username: string().required(),
  email: string().email().default(''),
})

const newPageDepopUserSchema = depopUserSchema.shape({ country: string().oneOf(['GB', 'US', 'IT', 'CA']) })

/** The seller for whom the home page was made, in either of its two forms. Its scripts are never run. */
export function extractUserInfo(page: string) {
  const pageData = pageDataOf(page)
  const user = pageData ? fromPageData(pageData) : fromEscapedRecord(page)
  if (!user) throw new TralixError(errorMessagesDict.errors.userLoggedOut)
  return { id: user.id, username: user.username, email: user.email }
}

function fromPageData(text: string) {
  const props = fieldOf(
    readOrFail(() => JSON.parse(text)),
    'props',
  )
  // Page data without pageProps is not the expected structure, so it gets an error of its own and
  // is not mistaken for a logged-out seller.
  if (!isRecord(fieldOf(props, 'pageProps'))) {
    throw new TralixError(errorMessagesDict.depop.parseUserCredentials)
  }
  return readAnswer(depopUserSchema, fieldOf(fieldOf(props, 'initialReduxState'), 'user'))
}

function fromEscapedRecord(page: string) {
  // The record is percent-encoded JSON, so decoding comes before parsing: %7B%22id%22%3A%227%22%7D
  // becomes {"id":"7"}. Both steps sit inside the callback because either can throw.
  const record = readOrFail(() => JSON.parse(decodeURIComponent(ESCAPED_USER.exec(page)?.[1] ?? '')))
  return readAnswer(newPageDepopUserSchema, record)
}

/** A reader's own error would quote the page, which may hold the token. */
function readOrFail(read: () => unknown): unknown {
  const [error, value] = attempt(read)
  return error ? unreadable('depop', 'home page') : value
}
