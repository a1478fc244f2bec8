import { array, boolean, mixed, number, object, string } from 'yup'
import { textFieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { readAnswer } from '#/marketplaces/requests/readAnswer'

/** Vestiaire writes its identifiers as numbers or as texts. Here they are always texts. */
const id = string().required()
const text = string().nullable()

const withErrors = object({ errors: mixed().required() })

/** The second API's reason for a refusal. Errors that cannot be read are a refusal still. */
export function readErrorDetail(body: unknown): string | undefined {
  const errors = readAnswer(withErrors, body)?.errors
  return errors && (textFieldOf(errors, 'detail') || errorMessagesDict.unhandled)
}

const outcome = object({ status: string().required(), result: mixed().nullable() })

/** What every answer of the first API has. `refusal` is there when it says "Error". */
export function readOutcome(body: unknown): { refusal?: string } | undefined {
  const answer = readAnswer(outcome, body)
  if (answer?.status !== 'Error') return answer && {}
  return { refusal: (typeof answer.result === 'string' && answer.result) || errorMessagesDict.unhandled }
}

const sessionStatus = object({
  result: object({ isLogged: text, userId: text, headerHTML: text, headerHTMLRedesign: text }).required(),
})

export function readSessionStatus(body: unknown) {
  const result = readAnswer(sessionStatus, body)?.result
  return (
    result && {
      isLoggedOut: result.isLogged === '0',
      id: result.userId,
      email: /tc_vars\["user_email"\]\s=\s'(.+?)';/.exec(result.headerHTML ?? '')?.[1],
      username: /userInfos__name">(.+?)<\/p>/.exec(result.headerHTMLRedesign ?? '')?.[1],
    }
  )
}

const addresses = object({
  data: array(object({ address: object({ addressId: id, label: string().default('') }) })).required(),
})

export const readAddresses = (body: unknown) =>
  readAnswer(addresses, body)?.data.map(({ address }) => ({ value: address.addressId, label: address.label }))

/** A product that is not submitted yet, which Vestiaire calls a "preduct". */
export type Draft = {
  id: string
  /** The identifier of its category. */
  page?: string | null
  /** How many photos it asks for by name. */
  photoSlots: number
}

const sections = array(object({ mnemonic: text, nbFields: number().nullable() })).nullable()

const photoSlotsOf = (list?: { mnemonic?: string | null; nbFields?: number | null }[] | null) =>
  list?.findLast(({ mnemonic }) => mnemonic === 'photos')?.nbFields ?? 0

const newDraft = object({ data: object({ id, preduct: object({ page: text }), sections }) })

export function readNewDraft(body: unknown): Draft | undefined {
  const data = readAnswer(newDraft, body)?.data
  return data && { id: data.id, page: data.preduct.page, photoSlots: photoSlotsOf(data.sections) }
}

/** The errors by which Vestiaire says that a draft has become a product. */
const validErrors = ['Oops! This article has already been submitted.']

const storedDraft = object({
  result: object({ preduct: object({ id, page: text }), completion: object({ sections }).nullable() }),
})

const draftError = object({ result: object({ error: mixed().required(), errorMessage: text }) })

export function readDraft(body: unknown): Draft | 'submitted' | 'gone' | undefined {
  const error = readAnswer(draftError, body)?.result
  if (error) return validErrors.includes(error.errorMessage ?? '') ? 'submitted' : 'gone'
  if (readOutcome(body)?.refusal) return 'gone'

  const { preduct, completion } = readAnswer(storedDraft, body)?.result ?? {}
  return preduct && { id: preduct.id, page: preduct.page, photoSlots: photoSlotsOf(completion?.sections) }
}

const priceCheck = object({ status: string().required(), result: object({ errorMessage: text }) })

export const readPriceCheck = (body: unknown) => readAnswer(priceCheck, body)?.result

export const isJsonRecord = (body: unknown) => readAnswer(object(), body) !== undefined

const invoice = object({ error: mixed().nullable(), errorMessage: text }).default(undefined)

const invoiceUpdate = object({ result: object({ update: object({ invoice }) }) })

export const readInvoice = (body: unknown) => readAnswer(invoiceUpdate, body)?.result.update.invoice

const submission = object({ data: object({ id }) })

export const readProductId = (body: unknown) => readAnswer(submission, body)?.data.id

const removal = object({ result: object({ isRemoved: boolean().isFalse().required(), errorMsg: text }) })

/** Why a product was not removed. */
export function readRemovalRefusal(body: unknown): string | undefined {
  const result = readAnswer(removal, body)?.result
  if (!result) return readOutcome(body)?.refusal
  const { itemNotFound, error } = errorMessagesDict.delist
  return result.errorMsg?.includes('Product not found') ? itemNotFound : result.errorMsg || error
}
