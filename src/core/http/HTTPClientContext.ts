/*
 * Shares the HTTP clients through one context that HTTPClientProvider fills, with a hook for each
 * client.
 */
import type { AxiosInstance } from 'axios'
import { createRequiredContext } from '#/core/store/createRequiredContext'

interface HTTPClients {
  /** Absent until the seller's search key is known. */
  es: AxiosInstance | undefined
  api: AxiosInstance
  functions: AxiosInstance
}

export const [HTTPClientContext, useHttpClients] = createRequiredContext<HTTPClients>(
  'elastic search is not available',
)

/**
 * Callers must handle undefined, which lasts until a search key has been loaded.
 */
export const useESClient = () => useHttpClients().es
export const useApiClient = () => useHttpClients().api
export const useFunctionsClient = () => useHttpClients().functions
