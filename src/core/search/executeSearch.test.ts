/*
 * Sends a multi-search through the real client and its interceptors, and checks the request that
 * would leave the app.
 */
import type { InternalAxiosRequestConfig } from 'axios'
import { updateLocalToken } from '#/core/session/localSession'
import { executeMultiSearch } from './executeSearch'
import { getESClient } from './getESClient'

test('a multi-search goes out as JSON lines, with the search key and never the ID token', async () => {
  // An ID token is in the session on purpose: if an interceptor put it over the search key, the
  // `Authorization` check below would fail.
  updateLocalToken('id-token', 'u1', 'eu', 'UK')
  const client = getESClient('search-key')
  // The adapter answers with the request's own configuration, so nothing reaches a network and
  // `sent` is the finished request.
  client.defaults.adapter = async (config) => ({
    data: config,
    config,
    status: 200,
    statusText: '',
    headers: {},
  })

  const sent = await executeMultiSearch<InternalAxiosRequestConfig>(client, [
    {},
    { size: 1 },
    {},
    { size: 2 },
  ])

  expect(sent).toMatchObject({
    url: '/prod_analytics/_msearch',
    data: '{}\n{"size":1}\n{}\n{"size":2}\n',
    headers: {
      Authorization: 'ApiKey search-key',
      'Content-Type': 'application/x-ndjson',
      'X-Trx-UHS-eu': 'true',
    },
  })
})
