/*
 * Names the actions that have to be done on the website for a given status, as an alert, and draws
 * nothing for a status outside the map. For "delisted" the text begins "To Relist and Mark as
 * Listed, please continue".
 */
import type { InlineStyleProps } from '../BaseElements/withInlineStyleProps'
import { Alert } from './Alert'

const WEBSITE_ONLY_ACTIONS = new Map([
  ['listed', 'Delist and Delist & Relist'],
  ['notListed', 'List and Mark as Listed'],
  ['delisted', 'Relist and Mark as Listed'],
])

export function ShopifyAlert({ status = '', ...layout }: InlineStyleProps & { status?: string }) {
  const actions = WEBSITE_ONLY_ACTIONS.get(status)
  if (!actions) return null
  return (
    <Alert
      blue
      iconName="info-circle"
      text={`To ${actions}, please continue on our website. Shopify is not fully supported on our mobile app.`}
      {...layout}
    />
  )
}
