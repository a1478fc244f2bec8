/*
 * Keeps the latest question to Mercari and its outcome for each topic, in one slice. `Topics` is
 * the source of the types: queries, answers and the state's shape derive from it, so a new topic
 * needs an entry there and an idle one in the initial state. Both reducers leave the decision to
 * the functions in `Inquiry` and replace only their own topic's entry.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type {
  DeliveryPartner,
  MercariAddress,
  ShippingClassesQuery,
} from '#/marketplaces/adapters/mercari/wire/shipping'
import type { ShippingLabel } from '#/model/shipping/shippingClassChoice'
import { asked, ended, IDLE, type Inquiry, type Outcome } from './Inquiry'

export interface MercariAddressOption {
  label: string
  value: MercariAddress['id']
  extras: { zipCode1: string }
}

export interface SellUser {
  addresses: MercariAddressOption[]
  /** The one that Mercari ships from. */
  addressDefault?: MercariAddressOption
}

export type FeeQuery = { price: number; floorPrice: number; brand: string; categoryId: string }

interface MercariFeeLine {
  label: string
  /** Negative: it comes off the price. */
  value: number
  tooltipMessage?: string
}

/** In dollars. */
export interface MercariFees {
  calculatedFee: number
  fees: MercariFeeLine[]
}

/** What the form asks Mercari, and what it is told. */
interface Topics {
  /**
   * With the account in the query, addresses held for one account do not count as an answer for
   * another.
   */
  sellUser: { query: { accountId?: string }; answer: SellUser }
  deliveryPartners: { query: { zipCode?: string }; answer: DeliveryPartner[] }
  shippingCarriers: { query: ShippingClassesQuery; answer: ShippingLabel[] }
  mercariFees: { query: FeeQuery; answer: MercariFees }
}

export type Topic = keyof Topics
export type QueryOf<Name extends Topic> = Topics[Name]['query']
export type AnswerOf<Name extends Topic> = Topics[Name]['answer']

type ItemMetaState = { [Name in Topic]: Inquiry<QueryOf<Name>, AnswerOf<Name>> }

const initialItemMetaState: ItemMetaState = {
  sellUser: IDLE,
  deliveryPartners: IDLE,
  shippingCarriers: IDLE,
  mercariFees: IDLE,
}

/** `useInquiry` holds queries and answers to their topic; here all topics are alike. */
export const itemMetaSlice = createSlice({
  name: 'itemMeta',
  initialState: initialItemMetaState,
  reducers: {
    // The `asked` called inside is the imported function: a reducer's key creates no variable of
    // that name.
    asked: (state, { payload: { topic, query } }: PayloadAction<{ topic: Topic; query: unknown }>) => ({
      ...state,
      [topic]: asked<unknown, unknown>(state[topic], query),
    }),
    // Without the topic, the payload is just the query with its answer or error, which `ended`
    // needs to tell a late outcome from a current one.
    ended: (
      state,
      { payload: { topic, ...outcome } }: PayloadAction<{ topic: Topic } & Outcome<unknown, unknown>>,
    ) => ({
      ...state,
      [topic]: ended<unknown, unknown>(state[topic], outcome),
    }),
  },
})
