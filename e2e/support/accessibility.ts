import type { Page } from '@playwright/test'
import axe from 'axe-core'
import { expect } from './test'

// A phone's screen need not begin with a heading, as a document should: the inventory begins with its search.
const OPTIONS: axe.RunOptions = { iframes: false, rules: { 'page-has-heading-one': { enabled: false } } }

async function findViolations(page: Page, within: string): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source)
  const { violations } = await page.evaluate<axe.AxeResults>(
    `axe.run(${JSON.stringify(within)}, ${JSON.stringify(OPTIONS)})`,
  )
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
  )
}

/** `axe-core` finds nothing on what the page shows. It looks again while a sheet fades in, whose colours are still pale. */
export async function expectAccessible(page: Page, within = 'html'): Promise<void> {
  await expect.poll(() => findViolations(page, within)).toEqual([])
}
