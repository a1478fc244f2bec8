/*
 * Lists the failures that can be switched on for Facebook. Where an entry has an `answer`, that is
 * the reply to the request it names. The entries without one, such as `missingToken`, are asked
 * for by name in the site's own handlers, so their keys must match the names used there.
 */
import type { SiteSwitch } from '../frame/Refusal'
import { CODES, errorText, failedField } from './answers'

const QUERY = 'POST /api/graphql'
/**
 * Deletions go to the same address as other queries, so they are told apart by the mutation's
 * name.
 */
const DELETION = 'ForSaleItemDeleteMutation'

const ofQueries = (label: string, answer: SiteSwitch['answer']) => ({ label, request: QUERY, answer })

/**
 * The status stays 200: the failure shows only in the body, as null data beside an error.
 */
const refusing = (message: string, code: number) => () =>
  Response.json({ data: null, errors: [{ message, code }] })

/**
 * The label doubles as the reason in the error. The code for a missing listing is the one that a
 * real deletion gives.
 */
const ofDeletion = (label: string, code: number) => ({
  label,
  request: DELETION,
  answer: () => Response.json(failedField('commerce_for_sale_item_delete', label, code)),
})

export const facebookSwitches: Record<string, SiteSwitch> = {
  emptyAnswer: ofQueries('Empty answer', () => new Response('')),
  queryLimit: ofQueries(
    'Rate limit, in the answer to a query',
    refusing('Rate limit exceeded', CODES.rateLimit),
  ),
  queryError: ofQueries(
    'Error in the answer to a query',
    refusing('The query could not be run.', CODES.other),
  ),
  errorText: ofQueries('Error as a text', () =>
    errorText('Please try closing and re-opening your browser window.'),
  ),
  disabled: ofQueries('Account disabled', refusing('Account restricted', CODES.disabled)),
  checkpoint: ofQueries(
    'Account disabled, with a page of steps',
    ({ detail = 'https://example.com/checkpoint/' }) =>
      errorText('Your account has been disabled.', { redirectTo: detail }),
  ),
  unavailable: ofQueries('Service unavailable', () => new Response('Service Unavailable', { status: 503 })),
  deleteNotFound: ofDeletion('Deleting: no such listing', CODES.notFound),
  deleteNotAllowed: ofDeletion('Deleting: no permission', CODES.noPermission),
  deleteFailed: ofDeletion('Deleting: another error', CODES.other),
  missingToken: { label: 'Page without its token', request: 'GET /marketplace/create/item' },
  retiredCategory: { label: 'The category “Dresses” is gone (the app keeps the categories for 15 minutes)' },
  refusedPhoto: { label: 'Upload without an identifier' },
}
