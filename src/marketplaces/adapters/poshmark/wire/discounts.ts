import { array, boolean, mixed, object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { dollars, VERSION_PARAMS } from './requests'

export type DiscountOption = {
  value: string
  label: string
  disabled: boolean
  amount: { value?: string; currencyCode?: string; currencySymbol?: string }
  helper: string
}

export const listingDiscountParams = (postId: string, price: string) => ({
  app_version: POSHMARK.app_version,
  ...VERSION_PARAMS,
  post_id: postId,
  price_amount: JSON.stringify(dollars(price)),
})

/** This one request has versions of its own. */
export const OFFER_DISCOUNT_PARAMS = {
  all_discounts: 'true',
  app_version: '5.03',
  pm_version: '2024.35.0',
  bulk_action: 'true',
}

const discountsAnswer = object({
  data: mixed().nullable(),
  presentation: object({ shipping_discount_message: string().nullable() }).nullable(),
})

const discounts = array(
  object({
    id: string().defined(),
    label: string().defined(),
    enabled: boolean().nullable(),
    default: boolean().nullable(),
    discount_amount: object({ val: string(), currency_code: string(), currency_symbol: string() }).nullable(),
    footer_message: string().nullable(),
  }),
).required()

export function readDiscounts(body: unknown) {
  const answer = readAnswer(discountsAnswer, body)
  const entries = Array.isArray(answer?.data) ? readAnswer(discounts, answer.data) : []
  if (!answer || !entries) return undefined
  return {
    options: entries.map(
      ({ id, label, enabled, discount_amount: amount, footer_message }): DiscountOption => ({
        value: id,
        label,
        disabled: !enabled,
        amount: {
          value: amount?.val,
          currencyCode: amount?.currency_code,
          currencySymbol: amount?.currency_symbol,
        },
        helper: footer_message ?? '',
      }),
    ),
    defaultValue: entries.find((entry) => entry.default)?.id,
    message: answer.presentation?.shipping_discount_message?.replaceAll('<br><br>', ' ') ?? '',
  }
}
