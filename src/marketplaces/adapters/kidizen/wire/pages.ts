import { compact } from 'es-toolkit'
import { parse } from 'node-html-parser'

const IDENTIFY_CALL = 'KidAnalytics.identify('

/** One argument, quoted or not, with what ends it. */
const ARGUMENT = /(?:\s*"([^"]*)"\s*|\s*'([^']*)'\s*|([^,)"']*))[,)]/gy

/** What the profile page tells of its visitor. Its scripts are never run. */
export function readProfilePage(page: string) {
  const document = parse(page)
  const [id, username, email] = identifyArguments(page)
  const ownPage = document.querySelector('a[href^="/users/"]')?.getAttribute('href')
  return {
    id: ownPage?.slice('/users/'.length) || id,
    username: document.querySelector('p[data-test-profile-name]')?.text.trim() || username,
    email,
    csrf: document.querySelector('meta[name="csrf-token"]')?.getAttribute('content'),
  }
}

function identifyArguments(page: string): string[] {
  const start = page.indexOf(IDENTIFY_CALL)
  if (start < 0) return []
  const found = page.slice(start + IDENTIFY_CALL.length).matchAll(ARGUMENT)
  return Array.from(found, ([, double, single, bare]) => (double ?? single ?? bare ?? '').trim())
}

/** Of the listing that the page announces as new. */
export function readListingId(page: unknown): string | undefined {
  const links = parse(String(page)).querySelectorAll('a[href^="/items/"]')
  const link = links.find(({ text }) => text.includes('View Listing'))
  return link?.getAttribute('href')?.slice('/items/'.length) || undefined
}

/** The errors of a form that was sent back; the empty text without any. */
export function extractErrorMessage(page: unknown): string {
  const errors = parse(String(page)).querySelectorAll('.Error')
  return compact(errors.map(({ text }) => text.trim())).join('; ')
}

export const saysDeleted = (page: unknown) =>
  String(page).includes('Your listing has been successfully deleted')
