/*
 * Keeps the hand-written list of address settings in step with the source by searching this
 * folder's files for settings with a local default.
 */
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { MARKETPLACE_SITES } from './marketplaceOrigins'
import { missingAddresses } from './missingAddresses'

/**
 * Matches just the variable's name, when `??` or `||` follows it and then a word or template that
 * begins with "local".
 */
const WITH_LOCAL_DEFAULT = /(?<=process\.env\.)EXPO_PUBLIC_\w+(?=\s+(\?\?|\|\|)\s+(`\$\{)?local)/g

test('no setting that falls back on the local back end is overlooked', () => {
  const settings = readdirSync(__dirname).flatMap(
    (file) => readFileSync(path.join(__dirname, file), 'utf8').match(WITH_LOCAL_DEFAULT) ?? [],
  )

  // Guards the search itself: if the pattern matched nothing, the next check would pass with an
  // empty list.
  expect(settings).toContain('EXPO_PUBLIC_WEB_API_BASE_URL')
  expect(missingAddresses({})).toEqual(expect.arrayContaining(settings))
})

test('an empty setting and a site that is not named are missing', () => {
  const sites = MARKETPLACE_SITES.filter((site) => site !== 'mercari')
  const missing = missingAddresses({
    ...Object.fromEntries(missingAddresses({}).map((name) => [name, 'given'])),
    EXPO_PUBLIC_WEB_APP_URL: '',
    EXPO_PUBLIC_MARKETPLACE_ORIGINS: JSON.stringify(
      Object.fromEntries(sites.map((site) => [site, `https://${site}.example`])),
    ),
  })

  expect(missing).toEqual(['EXPO_PUBLIC_WEB_APP_URL', 'EXPO_PUBLIC_MARKETPLACE_ORIGINS (mercari)'])
})
