/*
 * Runs scripts written for a phone's web view in browser pages made of a little HTML, served at
 * the marketplaces' own addresses. openPage prepares a fake clock and a message channel that
 * collects posts, a test then evaluates a script, and moving the clock forward lets its timed work
 * happen.
 */
import type { Page } from '@playwright/test'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { cookieCheckerCode, getJSToInject } from '#/screens/Connections/login/pageScripts'
import { expect, test } from './support/test'

// Only a phone's web view runs these scripts, so here they meet small pages directly.
async function openPage(page: Page, url: string, body: string) {
  // Installed before the page loads, so that timers set there follow `runFor` instead of real
  // time.
  await page.clock.install()
  await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body }))
  await page.goto(url)
  // Undeclared names become globals, which later evaluations can read.
  await page.evaluate('posted = []; ReactNativeWebView = { postMessage: (text) => posted.push(text) }; true')
}

const APPLE = '<p><button>With Apple</button></p>'

for (const [marketplace, url, outsideSignIn] of [
  ['poshmark', `${marketplaceOrigins.poshmark}/login`, '<div class="login__button-con">Google</div>'],
  [
    'mercari',
    `${marketplaceOrigins.mercari}/signup/`,
    '<div class="GoogleSignInButton-x">G</div><div>or</div>',
  ],
  ['depop', `${marketplaceOrigins.depop}/login/`, APPLE],
  ['grailed', `${marketplaceOrigins.grailed}/anywhere`, APPLE],
  [
    'kidizen',
    `${marketplaceOrigins.kidizen}/login`,
    `<div class="SignupLoginForm--login">${APPLE}</div><div class="SignupLoginForm--signUp"></div>`,
  ],
  ['shopify', `${marketplaceOrigins.shopify}/lookup`, '<a>Go on with <span>Apple</span></a>'],
] as const) {
  test(`${marketplace}’s log-in page loses its outside sign-in buttons, and nothing else`, async ({
    page,
  }) => {
    await openPage(page, url, `${outsideSignIn}<button>Log in</button>`)

    await page.evaluate(getJSToInject(marketplace) ?? '')
    await page.clock.runFor(5000)

    await expect(page.locator('body')).toHaveText('Log in', { useInnerText: true })
  })
}

test('the cookie watcher reports each change after the first cookies', async ({ page }) => {
  await openPage(page, `${marketplaceOrigins.poshmark}/login`, '')
  await page.evaluate(cookieCheckerCode)

  // The first cookie is only the starting point, the second is a change, and the repeated third
  // leaves the cookie text as it was. Hence one message, not three.
  for (const cookie of ['visitor=1', 'jwt=2', 'jwt=2']) {
    await page.evaluate(`document.cookie = '${cookie}'`)
    await page.clock.runFor(600)
  }

  expect(await page.evaluate('posted')).toEqual(['Cookie: visitor=1; jwt=2'])
})
