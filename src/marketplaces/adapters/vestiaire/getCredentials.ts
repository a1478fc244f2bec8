import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { checkAnswer, loggedOut } from './checkAnswer'
import { readAccountModule, readApiOptions, readLocale } from './wire/pages'

/** What the two APIs want beside the session. It takes two page loads, and fails when the session is over. */
export async function getCredentials(sendRequest: SendRequest) {
  const load = (path: string) =>
    checkAnswer(sendRequest<string>({ url: VESTIAIRE.baseUrl + path, responseType: 'text' }))

  const page = await load('/my-account.shtml')
  const modulePath = readAccountModule(page)
  if (!modulePath) throw loggedOut()
  const options = readApiOptions(await load(modulePath))
  if (!options) throw new TralixError(errorMessagesDict.vestiaire.credentials)

  const { currency, language, site } = readLocale(page)
  return {
    /** The query of every call of the first API. */
    v1: { ...options, currency, lang: language, id_site: site },
    /** Some calls of the second API take the locale in their query, others in their headers. */
    v2: { 'x-language': language, 'x-currency': currency, 'x-siteid': site },
    headers: { 'x-vc-currency': currency, 'x-vc-language': language, 'x-vc-siteid': site },
  }
}
