import { useEffect, useEffectEvent } from 'react'
import { handleException } from '#/core/errors/handleException'
import type { MercariCaller } from '#/marketplaces/adapters/mercari/api/MercariCaller'
import { useMercariCaller } from '../useMercariCaller'
import { about } from './Inquiry'
import type { AnswerOf, QueryOf, Topic } from './itemMetaState'
import { useManageItemMetaDispatcher, useManageItemMetaState } from './itemMetaStore'

type Request<Name extends Topic> = (caller: MercariCaller) => Promise<AnswerOf<Name>>

/** What Mercari has said to this very query, and the way to ask it. Without an account nothing is asked. */
export function useInquiry<Name extends Topic>(topic: Name, query: QueryOf<Name>) {
  const actions = useManageItemMetaDispatcher()
  const caller = useMercariCaller()

  /** Never rejects: a failure ends in the store, as an answer does. */
  async function ask(request: Request<Name>) {
    if (!caller) return
    actions.asked({ topic, query })
    try {
      actions.ended({ topic, query, answer: await request(caller) })
    } catch (error) {
      actions.ended({ topic, query, error: handleException(error).message })
    }
  }

  return { ...about<QueryOf<Name>, AnswerOf<Name>>(useManageItemMetaState()[topic], query), caller, ask }
}

/**
 * Asks when the form opens and whenever the query changes, unless the answer is held or on its way.
 * Without a `request` there is nothing to ask yet.
 */
export function useAskWhenNeeded<Name extends Topic>(
  topic: Name,
  query: QueryOf<Name>,
  request?: Request<Name>,
) {
  const { status, caller, ask } = useInquiry(topic, query)
  const question = JSON.stringify(query)

  const askIfNeeded = useEffectEvent(() => {
    if (request && (status === 'idle' || status === 'error')) void ask(request)
  })
  useEffect(() => askIfNeeded(), [question, caller])
}
