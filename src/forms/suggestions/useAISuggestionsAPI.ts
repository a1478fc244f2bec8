/*
 * Asks the server for AI suggestions and hands the answers to the suggestions state. New ones are
 * requested with photo URLs, and a failure is thrown to the caller; stored ones are read by item,
 * and a failure ends up in the state. Each outcome carries its item and kind of request, by which
 * the reducer drops one that is no longer awaited.
 */
import { useMemo } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import { isHttpError } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { useApiClient } from '#/core/http/HTTPClientContext'
import type { AISuggestions } from './aiSuggestionsState'
import { useAISuggestionsActions } from './aiSuggestionsStore'

interface PredictRequest {
  images: { cover: { url: string }; label?: { url: string } }
  tralixItemID: string
}

interface Answer {
  itemId: string
  suggestions?: AISuggestions
}

/** The editor is covered while they load, and is of use without them. */
const STORED_TIMEOUT_MS = 10_000

const explained = (error: unknown) => TralixError.fromError(error, errorMessagesDict.aiSuggestionsFetch)

export function useAISuggestionsAPI() {
  const apiClient = useApiClient()
  const actions = useAISuggestionsActions()
  const { track } = useProductAnalytics()

  // The returned object stays the same until one of the dependencies changes, so effects can
  // depend on it.
  return useMemo(() => {
    const logger = Logger().extend('useAISuggestionsAPI')
    return {
      /** A failure is the caller's to report, who may have had to save the item first. */
      async fetch(body: PredictRequest): Promise<Answer> {
        logger.info('Getting AI suggestions')
        try {
          const { data } = await apiClient.post<Answer>('/api/rest/v1/ai/predict', body)
          // Thrown inside the `try`, so an answer without suggestions reaches the caller explained
          // like a failed request.
          if (!data.suggestions) throw new Error('The answer holds no suggestions')
          logger.info('AI Suggestions fetched')
          track('AI Suggestion fetched')
          // The reducer accepts this only while the status is "loading" for the same item. That
          // status is not set here, so the caller must set it before the answer comes.
          actions.suggestionsFetched({
            itemID: body.tralixItemID,
            request: 'loading',
            suggestions: data.suggestions,
          })
          // The caller gets the answer even when the reducer has dropped it.
          return data
        } catch (error) {
          throw explained(error)
        }
      },

      async getStored(itemID: string): Promise<void> {
        const outcome = { itemID, request: 'loadingStored' } as const
        // While new suggestions are being requested this changes nothing, and the outcome below is
        // dropped as long as that status stands.
        actions.loadingStored()
        logger.debug('Getting AI suggestions stored')
        try {
          const path = `/api/rest/v1/ai/stored-suggestions/${encodeURIComponent(itemID)}`
          const { data } = await apiClient.get<Answer | undefined>(path, { timeout: STORED_TIMEOUT_MS })
          actions.suggestionsFetched({ ...outcome, suggestions: data?.suggestions })
        } catch (error) {
          // A 404 counts as nothing stored: the status goes back to "idle" and suggestions already
          // held are kept. Other failures, a timeout among them, become the state's error.
          if (isHttpError(error) && error.response?.status === 404) actions.suggestionsFetched(outcome)
          else actions.setError({ ...outcome, error: handleException(explained(error), undefined, logger) })
        }
      },
    }
  }, [apiClient, actions, track])
}
