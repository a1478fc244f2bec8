import { createFacebookClient } from './contracts/createFacebookClient'
import { FacebookItemNotFound } from './errors'
import type { FacebookOperationContext } from './FacebookOperationContext'
import { dataOf, readCategories } from './wire/answers'

/** A listing as its editor holds it, with the photos and the plain price of its public page. */
export async function getItem(context: FacebookOperationContext, { listedID }: { listedID: string }) {
  const { client } = createFacebookClient(context)
  const [edit, details] = await Promise.all([
    client.getRootComponentEdit({ listedID }),
    client.getItemDetails({ listedID }),
  ])
  const { listing, viewer } = dataOf(edit)
  if (!listing) throw new FacebookItemNotFound({ fn: 'getItem', listedID })

  const target = dataOf(details).viewer?.marketplace_product_details_page?.target
  const amount = target?.listing_price?.amount
  return {
    ...listing,
    ...(target?.listing_photos && { listing_photos: target.listing_photos }),
    ...(amount && { listing_price: { ...listing.listing_price, formatted_amount: amount } }),
    __trx_retrieved_fb_meta: {
      settings: viewer?.marketplace_settings,
      categories: readCategories(edit).categories,
    },
  }
}
