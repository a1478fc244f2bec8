/*
 * Answers Vestiaire's first API, where one address serves all operations. A request is checked for
 * its operation and fixed parameters, then for a logged-in account, then against the switch for
 * refusals, and only then does the operation run with the seller's drafts. Drafts and listings are
 * shared with the account pages, so a change made here shows there.
 */
import { type Context, Hono } from 'hono'
import { currencies } from '#/model/initial/currencies'
import { lookUp } from '#/model/lookUp'
import { receivePhoto } from '../frame/receivePhoto'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import type { SiteListings } from '../frame/SiteListings'
import { API_OPTIONS, LOCALE } from './accountPages'
import { type Draft, Drafts, kindOf } from './Drafts'
import { LOWEST_PRICE, objectionToPrice } from './product'
import { photosOf } from './vestiaireFields'

/**
 * The values are compared as strings and under these names, so a call must send `v=2`,
 * `client=web`, `currency=USD`, `lang=us` and `id_site=6`.
 */
const CREDENTIALS = { ...API_OPTIONS, currency: LOCALE.currency, lang: LOCALE.language, id_site: LOCALE.site }

interface Call {
  c: Context<SiteEnv>
  /** The query, or the parts of a posted form. */
  sent: Record<string, unknown>
  account: SiteAccount
  listings: SiteListings
  drafts: Drafts
}

/**
 * Tells that the call was understood. The result may still hold an error of its own, as with a
 * sold product that cannot be removed.
 */
const success = (result: object) => ({ status: 'success', result })
const failure = (result: string) => ({ status: 'Error', result })

/** As both APIs tell of a draft. */
export const describeDraft = (draft: Draft) => ({
  preduct: { id: Number(draft.id), page: Number(draft.categoryId.split('&').at(-1)) },
  sections: [{ mnemonic: 'photos', nbFields: photosOf(kindOf(draft)).length }],
})

/**
 * The keys are the values of `m`. A name that starts with `get` also keeps the operation clear of
 * the `validationError` switch, so a new one that changes data needs another beginning.
 */
const OPERATIONS: Record<string, (call: Call) => object | Promise<object>> = {
  getSessionStatus: ({ account }) =>
    success({
      isLogged: '1',
      userId: Number(account.id),
      headerHTML: `<script>tc_vars["user_email"] = '${account.email}';</script>`,
      headerHTMLRedesign: `<p class="userInfos__name">${account.username}</p>`,
    }),

  getPreduct({ sent, drafts }) {
    const draft = drafts.find(sent.id)
    // `find` also returns submitted drafts, which lets the answer tell them from unknown ones.
    if (draft?.state !== 'open') {
      const errorMessage = draft ? 'Oops! This article has already been submitted.' : 'Unknown article.'
      return success({ error: 1, errorMessage })
    }
    const { preduct, sections } = describeDraft(draft)
    return success({ preduct, completion: { sections } })
  },

  deletePreduct({ sent, drafts }) {
    // A submitted draft is refused like an unknown one, so it cannot be deleted here.
    const draft = drafts.findOpen(sent.id)
    if (!draft) return failure('Unknown article.')
    drafts.change(draft, { state: 'deleted' })
    return success({})
  },

  getPriceV2({ sent, drafts }) {
    const currency = currencies.find(({ isoCode }) => isoCode === sent.specificCurrency)
    // An unknown currency or draft is a failure; an objection to the price itself comes inside a
    // success.
    if (!currency || !drafts.find(sent.id_preduct)) return failure('The price could not be checked.')
    return success({ pvpMin: LOWEST_PRICE, errorMessage: objectionToPrice(sent.pvp, currency.isoCode) })
  },

  updatePreduct(call) {
    const { c, sent, drafts } = call
    const draft = drafts.findOpen(sent.id)
    if (!draft) return failure('Unknown article.')
    // An invoice is handled alone: fields in the same call are not stored.
    if (sent.preduct_invoice) return receiveInvoice(call, draft)
    // Fields are read from the query even for a POST, and with `queries`, which keeps repeated
    // names as lists. Earlier fields stay unless this call names them again.
    drafts.change(draft, { fields: { ...draft.fields, ...fieldsIn(c.req.queries()) } })
    return success({})
  },

  removeProduct({ sent, account, listings }) {
    const product = listings.find('vestiaire', String(sent.id_product))
    // An unknown product has no seller, so the first test already stops it before its status is
    // read. Drafts and delisted products count as not found too.
    if (product?.seller !== account.username || ['draft', 'delisted'].includes(product.status)) {
      return success({ isRemoved: '0', errorMsg: 'Product not found' })
    }
    if (product.status === 'sold') return success({ isRemoved: '0', errorMsg: 'This product has been sold.' })
    listings.update(product, { status: 'delisted' })
    return success({ isRemoved: '1' })
  },
}

function fieldsIn(query: Record<string, string[]>): Draft['fields'] {
  const fields = Object.entries(query).flatMap(([key, values]) => {
    // `preduct_colour[]` gives the name `colour` and marks a list; `preduct_size` gives `size` and
    // a single value. A key without the prefix, such as `m`, gives no name and is dropped below.
    const [, name, isList] = /^preduct_(.+?)(\[\])?$/.exec(key) ?? []
    const [value = ''] = values
    // The description is encoded twice: `Red%2520coat` in the address arrives here as `Red%20coat`
    // and becomes `Red coat`.
    return name ? [[name, isList ? values : name === 'description' ? decodeURIComponent(value) : value]] : []
  })
  return Object.fromEntries(fields)
}

async function receiveInvoice({ c, sent, listings, drafts }: Call, draft: Draft) {
  // The switch is asked first, so a refused invoice is not stored.
  const invoice = !c.var.takeRefusal('refusedPhoto') && (await receivePhoto(listings, sent.preduct_invoice))
  if (!invoice)
    return success({ update: { invoice: { error: 1, errorMessage: 'This file cannot be read.' } } })
  drafts.change(draft, { invoice })
  return success({ update: { invoice: {} } })
}

/** One address, and the operation in `m`. It says no under the status 200. */
export function firstApi(listings: SiteListings) {
  return new Hono<SiteEnv>().on(['GET', 'POST'], '/', async (c) => {
    // For a POST, the operation and the fixed parameters must be in the form, since the query is
    // not looked at here.
    const sent = c.req.method === 'POST' ? await c.req.parseBody() : c.req.query()
    const operation = lookUp(OPERATIONS, String(sent.m))
    // A session counts only on the host named `vestiaire`; on another host the caller is treated
    // as logged out.
    const account = c.env.host.name === 'vestiaire' ? c.var.session?.account : undefined

    if (!operation || Object.entries(CREDENTIALS).some(([name, value]) => sent[name] !== value)) {
      return c.json(failure('Invalid request.'), 400)
    }
    // Must come before the 401, because asking for the status is how a page learns that nobody is
    // logged in.
    if (!account && sent.m === 'getSessionStatus') return c.json(success({ isLogged: '0' }))
    if (!account) return c.json(failure('Please log in.'), 401)
    // `updatePreduct` can meet this refusal while `getPreduct` cannot: for names with `get` the
    // switch is not even asked.
    const refusal = !String(sent.m).startsWith('get') && c.var.takeRefusal('validationError')
    if (refusal) return c.json(failure(refusal.detail ?? 'This value is not accepted.'))
    // `await` accepts both kinds of operation; only one that receives an invoice returns a
    // promise.
    return c.json(await operation({ c, sent, account, listings, drafts: new Drafts(listings, account) }))
  })
}
