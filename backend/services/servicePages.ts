/*
 * Renders the pages on which a developer sees what the app has sent and switches flags and the
 * seller's computer. Each function builds its page from its arguments and fixed tables, and
 * changes nothing itself. The forms name no action, so the browser posts them back to the address
 * of the page that shows them. Values put into the html templates are escaped by Hono.
 */
import { html } from 'hono/html'
import { ALWAYS_TRUE_WHITE_LIST } from '#/core/flags/alwaysTrueWhiteList'
import { FEATURES_FLAGS, type FlagKey } from '#/core/flags/featureFlags'
import { type Brand, renderNotice, renderPage } from '../pages/renderPage'
import { RECORDING_SERVICES, type RecordingService, type ServiceRecord } from './Inbox'
import { FLAG_KEYS } from './SellerFlags'

const BRAND: Brand = { name: 'Outside services', colour: '#4852E8' }
const SHOWN_RECORDS = 200

/**
 * Typed by service, so a new recording service does not compile until it has a title here.
 */
const TITLES: Record<RecordingService, string> = {
  analytics: 'Product analytics',
  logs: 'Logs',
  monitoring: 'Monitoring',
  chat: 'Support chat',
  surveys: 'Surveys',
}

export function overviewPage(countOf: (service: RecordingService) => number, sellers: Map<string, string>) {
  const services = RECORDING_SERVICES.map(
    (service) => html`<dt><a href="/${service}">${TITLES[service]}</a></dt><dd>${countOf(service)}</dd>`,
  )
  // The map goes from a seller's uid to the email. The uid is encoded because it becomes one
  // segment of the path, while the email is only shown.
  const sellersAt = (path: string, lead = '') =>
    [...sellers].map(([uid, email]) => html`<a href="${path}/${encodeURIComponent(uid)}">${lead}${email}</a>`)
  return renderPage(
    BRAND,
    'Overview',
    html`<section><h1>What the app has sent</h1><dl>${services}</dl></section>
      <section>
        <h1>Feature flags</h1>
        <p class="hint">Sellers appear here once they have opened the app.</p>
        ${sellersAt('/flags')}
      </section>
      <section>
        <h1>The seller’s computer</h1>
        <p class="hint">It runs the browser extension that sale detection needs.</p>
        ${sellersAt('/computer', 'The computer of ')}
      </section>`,
  )
}

/**
 * Expects the records oldest first, as Inbox lists them: the slice keeps the last 200 and the
 * reversal puts the newest on top. The time is cut out of ISO text, so "2024-01-05T13:00:07.000Z"
 * shows as 13:00:07.
 */
export function recordsPage(service: RecordingService, records: ServiceRecord[]) {
  const rows = records
    .slice(-SHOWN_RECORDS)
    .reverse()
    .map(({ time, type, ...rest }) => {
      // The first of these fields that is present becomes the headline. Time and type were already
      // taken out of the rest, so the details below don't repeat them.
      const headline = rest.event ?? rest.message ?? rest.name ?? ''
      return html`<details style="overflow-wrap: anywhere">
        <summary><span class="hint">${String(time).slice(11, 19)} ${type}</span> ${headline}</summary>
        <p class="hint text">${JSON.stringify(rest, null, 2)}</p>
      </details>`
    })
  return renderPage(
    BRAND,
    TITLES[service],
    html`<section><h1>${TITLES[service]}</h1><p class="hint">Newest first, times in UTC.</p>${rows}</section>`,
  )
}

/**
 * The list holds the flags' values, not their keys, hence the lookup. This only adds a hint beside
 * the box and does not tick it.
 */
const isForcedOn = (key: FlagKey) => ALWAYS_TRUE_WHITE_LIST.includes(FEATURES_FLAGS[key])

/**
 * Browsers send only ticked boxes, so the post names every flag that shall be on, and a flag is
 * switched off by its absence. The keys are sorted into a copy, which leaves the shared FLAG_KEYS
 * in its own order.
 */
export function flagsPage(seller: string, enabledKeys: FlagKey[]) {
  const rows = FLAG_KEYS.toSorted().map(
    (key) => html`<label class="tick">
      <input type="checkbox" name="on" value="${key}" ${enabledKeys.includes(key) ? 'checked' : ''} />
      <span>${key} <span class="hint">${isForcedOn(key) ? 'screens force it on' : ''}</span></span>
    </label>`,
  )
  return renderPage(
    BRAND,
    'Feature flags',
    html`<form method="post">
      <h1>Flags of ${seller}</h1>
      <p class="hint">The app follows within a minute, or at once after a reload.</p>
      <button style="position: sticky; top: 8px">Save</button>
      ${rows}
    </form>`,
  )
}

/**
 * Only the button for switching on has a name and value. A post with "on" therefore asks for on,
 * and a post without it asks for off.
 */
export function computerPage(seller: string, isOn: boolean) {
  return renderPage(
    BRAND,
    'The seller’s computer',
    html`<form method="post">
      <h1>The computer of ${seller}</h1>
      <p role="status">It is ${isOn ? 'on' : 'off'}.</p>
      <p class="hint">
        Only while it is on are sales detected, and sold items delisted, on the marketplaces that need a log-in,
        such as Poshmark and Mercari.
      </p>
      ${isOn ? html`<button class="quiet">Switch off</button>` : html`<button name="on" value="yes">Switch on</button>`}
    </form>`,
  )
}

export function messengerPage() {
  return renderNotice(
    BRAND,
    'Support chat',
    'With a support chat service in the settings, its messenger opens here.',
  )
}
