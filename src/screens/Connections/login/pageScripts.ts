import { type MarketplaceSite, marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { lookUp } from '#/model/lookUp'

// These scripts run in a marketplace's page. They are texts because a phone's engine keeps no source code.

export const FORM_SWITCHED_MESSAGE = 'login_signup_clicked'

/** Tells the app of every change of the page's cookies, but not of its very first ones. */
export const cookieCheckerCode = `(() => {
  let known = document.cookie;
  setInterval(() => {
    if (document.cookie === known) return;
    if (known) window.ReactNativeWebView.postMessage('Cookie: ' + document.cookie);
    known = document.cookie;
  }, 600);
})(); true;`

/** Sign-in through Google, Apple or Facebook does not work inside a web view, so its buttons are hidden. */
interface Hiding {
  /** Parts of the addresses on which to act. Left out: on every page. */
  pages?: string[]
  periodMs?: number
  lastCheck?: number
  /** A function body. It returns `{ done, hide }`, or nothing for a check that does not count. */
  check: string
  before?: string
  after?: string
}

function pagesOf(site: MarketplaceSite, paths = ['/login', '/signup']): string[] {
  const domain = new URL(marketplaceOrigins[site]).host.replace(/^www\./, '')
  return paths.map((path) => domain + path)
}

const SHOPIFY_PAGES = pagesOf('shopify', ['/lookup', '/signup'])

const HIDINGS: Record<string, Hiding> = {
  poshmark: {
    pages: pagesOf('poshmark'),
    check: `
      const hide = [one('.login__button-con'), one('.divider_text.caption')];
      return { done: hide.every(Boolean), hide };`,
  },
  mercari: {
    pages: pagesOf('mercari'),
    lastCheck: 501,
    before: `console.log('Installing');`,
    check: `
      const hide = [
        one('div[class^="GoogleSignInButton"]'),
        one('button[data-testid="FacebookLogin"]'),
        one('button[class^="AppleSignInButton"]'),
        all('div').find((element) => element.textContent === 'or'),
      ];
      return { done: hide.some(Boolean), hide };`,
    after: `console.log('Installed');`,
  },
  depop: {
    pages: pagesOf('depop'),
    check: `
      const hide = [
        parent(one('div[data-testid="google-button"]')),
        parent(saying('button', 'Apple')),
        one('button[data-testid="facebook-button"]'),
        one('.sc-jqUVSM.Seperator__Separator-sc-__sc-1ppcumg-0.igTyxL.egAKKK'),
      ];
      return { done: hide.every(Boolean), hide };`,
  },
  grailed: {
    periodMs: 100,
    check: `
      const hide = [one('div[data-testid="googleAuthButton"]'), saying('button', 'Apple'), saying('button', 'Facebook')];
      return { done: hide.every(Boolean), hide };`,
    // Each injection would add one more listener, and each listener one more injection.
    after: `
      if (!window.tralixHearsClicks) document.addEventListener('click', ({ target }) => {
        if (!['sign up', 'log in'].includes(target.textContent.toLowerCase())) return;
        window.ReactNativeWebView.postMessage('${FORM_SWITCHED_MESSAGE}');
      });
      window.tralixHearsClicks = true;`,
  },
  kidizen: {
    pages: pagesOf('kidizen'),
    check: `
      const forms = ['.SignupLoginForm--login', '.SignupLoginForm--signUp'];
      if (!forms.every(one)) return;
      const [logIn, signUp] = forms.map((form) => all(form + ' button'));
      const splitter = one('.Splitter');
      return { done: logIn.length && signUp.length && splitter, hide: [...logIn, ...signUp, splitter] };`,
  },
  shopify: {
    pages: SHOPIFY_PAGES,
    check: `
      const buttons = ['Apple', 'Facebook', 'Google'].map((name) => parent(saying('span', name)));
      const isLogin = location.href.includes('/lookup');
      return {
        done: buttons.every(Boolean),
        hide: isLogin ? [...buttons, one('.external-login-divider')] : buttons.map(parent),
      };`,
  },
}

export function getJSToInject(marketplaceID: string): string | undefined {
  const hiding = lookUp(HIDINGS, marketplaceID)
  if (!hiding) return undefined
  const { pages = [''], periodMs = 10, lastCheck = 50, check, before = '', after = '' } = hiding
  return `(() => {
    if (!${JSON.stringify(pages)}.some((page) => location.href.includes(page))) return;
    const one = (selector) => document.querySelector(selector);
    const all = (selector) => Array.from(document.querySelectorAll(selector));
    const saying = (selector, text) => all(selector).find((element) => element.textContent.includes(text));
    const parent = (element) => element && element.parentElement;
    ${before}
    let checks = 0;
    const timer = setInterval(() => {
      const found = (() => { ${check} })();
      if (!found || (++checks < ${lastCheck} && !found.done)) return;
      clearInterval(timer);
      for (const element of found.hide) if (element) element.style.display = 'none';
    }, ${periodMs});
    ${after}
  })(); true;`
}

/** Shopify's log-in lives on other addresses than the store's, which the web view is given. */
export function isShopifyLoginPage(url: string): boolean {
  return SHOPIFY_PAGES.some((page) => url.includes(page))
}
