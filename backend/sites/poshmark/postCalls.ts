/*
 * Answers the calls that create, fill, publish and delete a post. The app must upload photos
 * before it sends the content that names them, and send the content before it publishes. The
 * listing itself carries the state between calls: `sent` shows that content has arrived, and
 * `status` where the post stands.
 */
import { Hono } from 'hono'
import { receivePhoto } from '../frame/receivePhoto'
import type { SiteListings } from '../frame/SiteListings'
import { invalid, PoshmarkError } from './PoshmarkError'
import { describePost, postSchema } from './post'
import { ownPost, type PoshmarkEnv } from './signedIn'

/** A post's life: made as a draft, given photos and content, published, deleted. */
export function postCalls(listings: SiteListings) {
  return new Hono<PoshmarkEnv>()
    .post('/vm-rest/users/:userId/posts', (c) => {
      const { id } = listings.create(c.var.account, listings.newId('poshmark'))
      return c.json({ id })
    })
    .post('/api/posts/:id/media/scratch', async (c) => {
      ownPost(listings, c.var.account, c.req.param('id'))
      const { file } = await c.req.parseBody()
      // The refusal is asked for first, so when it is switched on the photo is not received at
      // all. A file that `receivePhoto` turns down ends in the same error.
      const id = !c.var.takeRefusal('refusedPhoto') && (await receivePhoto(listings, file))
      if (!id) throw new PoshmarkError('InvalidImageError')
      return c.json({ id })
    })
    .post('/vm-rest/posts/:id', async (c) => {
      const { post: sent } = await c.req.json()
      const draft = ownPost(listings, c.var.account, c.req.param('id'))
      const post = postSchema.validateSync(sent)
      // The schema checks only that the ids are texts; here each must belong to a stored photo.
      if (!post.pictures.every((id) => listings.photo(id))) throw invalid('A photo was never uploaded.')
      // The body is kept as it was sent beside the described content, and its presence is what
      // lets the post be published.
      listings.update(draft, { ...describePost(post), sent })
      return c.json({ id: draft.id })
    })
    .put('/vm-rest/posts/:id/status/published', (c) => {
      const draft = ownPost(listings, c.var.account, c.req.param('id'))
      if (!draft.sent) throw invalid('The listing is not complete.')
      listings.update(draft, { status: 'live' })
      return c.json({ id: draft.id, status: 'published' })
    })
    .delete('/vm-rest/posts/:id', (c) => {
      // The record stays, marked as delisted. As `ownPost` treats that as not found, deleting the
      // same post again gives a 404.
      listings.update(ownPost(listings, c.var.account, c.req.param('id')), { status: 'delisted' })
      return c.json({})
    })
}
