/*
 * Keeps one app-wide record of whether the explainer was seen, shared by every component that uses
 * the hook. Mounting fetches the answer while the record is idle; marking it as seen goes to the
 * server first and then into the record. The reset puts the record back to idle, so the next mount
 * asks again.
 */
import { useEffect, useMemo } from 'react'
import { create } from 'zustand'
import { APIClient } from '#/core/context/APIClient'
import { Logger } from '#/core/context/Logger'
import { handleException } from '#/core/errors/handleException'

const MQ_MODAL_ENDPOINT = '/api/rest/v1/user/mq_educational_modal_seen'

interface Explainer {
  state: 'idle' | 'loaded'
  data: { is_seen: boolean }
}

const useExplainer = create<Explainer>(() => ({ state: 'idle', data: { is_seen: false } }))

export function resetMQEducationalModal(): void {
  useExplainer.setState(useExplainer.getInitialState())
}

const getLogger = () => Logger().extend('useMQEducationalModal')

/**
 * A failed request is only reported: the record keeps its state, so while that is idle a later
 * mount tries again.
 */
async function refresh(): Promise<void> {
  try {
    const { data } = await APIClient().get<Explainer['data']>(MQ_MODAL_ENDPOINT)
    useExplainer.setState({ state: 'loaded', data })
    getLogger().debug('mqEducationalModal got', data)
  } catch (error) {
    handleException(error, undefined, getLogger())
  }
}

/**
 * The record changes only after the server has accepted the write, so a failure leaves the old
 * answer in place.
 */
async function setSeen(): Promise<void> {
  try {
    await APIClient().put(MQ_MODAL_ENDPOINT, { value: true })
    useExplainer.setState({ state: 'loaded', data: { is_seen: true } })
    getLogger().debug('mqEducationalModal set')
  } catch (error) {
    handleException(error, undefined, getLogger())
  }
}

/** Whether the seller has seen the explainer of multi-quantity items. */
export function useMQEducationalModal() {
  const explainer = useExplainer()

  // At mount only: an answer fetched after the reset at log-out would be kept for the next seller.
  useEffect(() => {
    if (useExplainer.getState().state !== 'loaded') refresh()
  }, [])

  return useMemo(() => ({ ...explainer, refresh, setSeen }), [explainer])
}
