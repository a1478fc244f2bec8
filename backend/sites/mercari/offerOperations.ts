/*
 * Lets a seller see who liked an item and send one of them a lower price. Both operations start
 * from `ownItem`, so they work only on the caller's own live listings, and both reckon in cents.
 */
import { object, string } from 'yup'
import { randomId } from '../../randomId'
import { priceOf, type SiteListing } from '../frame/SiteListings'
import { GraphQLError, type MercariOperation, ownItem } from './graphQL'
import { formatCents, priceSchema } from './sellInput'

/**
 * Rounding removes the floating-point tail: 19.99 * 100 gives 1998.9999999999998, which becomes
 * 1999.
 */
const centsOf = (item: SiteListing) => Math.round(priceOf(item) * 100)

export const itemLikersQuery: MercariOperation = (call) => {
  const item = ownItem(call, object({ id: string().required() }).validateSync(call.variables).id)
  const likers = (item.likes ?? []).map(({ buyer }) => ({ id: Number(buyer.id), name: buyer.username }))
  return { item: { price: centsOf(item), likers } }
}

const offerSchema = object({
  input: object({ itemId: string().required(), buyerId: string().required(), price: priceSchema }),
})

export const offerToLiker: MercariOperation = (call) => {
  const { itemId, buyerId, price } = offerSchema.validateSync(call.variables).input
  const item = ownItem(call, itemId)
  // Likers are given out with number ids, but stored ids are text. The schema casts a number sent
  // back to text, so 12 still matches "12".
  const like = item.likes?.find(({ buyer }) => buyer.id === buyerId)
  if (!like) throw new GraphQLError('This buyer has not liked the item')
  if (price >= centsOf(item)) throw new GraphQLError('An offer must be below the price')
  call.backend.siteListings.addOffers(item, [{ buyer: like.buyer.username, price: formatCents(price) }])
  return { offerToLiker: { id: randomId() } }
}
