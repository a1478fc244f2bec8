/*
 * Predicts listing details from an item's photos and keeps the prediction for later. The POST
 * route validates the body, checks that the item is among the seller's documents, describes the
 * cover and the optional label photo, and hands both descriptions to `suggest`. The result is
 * stored under the seller's uid and the item's ID, from where the GET route reads it back.
 */
import { object, string } from 'yup'
import { brandByName, searchBrands } from '../catalogue/brands'
import { categoryAt } from '../catalogue/categories'
import { describePhoto, type PhotoFacts } from '../photos/describePhoto'
import { photoAt } from '../photos/photoAt'
import { randomId } from '../randomId'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const image = object({ url: string().required() })

/**
 * Without the `undefined` default, yup would build an object for a missing label and then fail it
 * for its required `url`. The item ID becomes one segment of a document path, so an ID such as
 * `a/b` is rejected: it would address another level.
 */
const prediction = object({
  images: object({ cover: image.required(), label: image.default(undefined) }),
  tralixItemID: string()
    .required()
    .matches(/^[^/]+$/),
})

/** What goods of each outline may be, with their categories. */
const GUESSES: Record<PhotoFacts['shape'], Record<string, string>> = {
  tall: {
    'Midi Dress': 'Women > Dresses > Midi Dresses',
    'Straight Leg Jeans': 'Women > Jeans & Pants > Straight Leg Jeans',
    'Trench Coat': 'Women > Jackets & Coats > Trench Coats',
  },
  square: {
    'Denim Jacket': 'Men > Jackets & Coats > Denim Jackets',
    'Crew Neck Sweater': 'Women > Sweaters > Crew Neck Sweaters',
    Satchel: 'Women > Bags > Satchels',
  },
  wide: {
    Sneakers: 'Women > Shoes > Sneakers',
    'Crossbody Bag': 'Women > Bags > Crossbody Bags',
    Wallet: 'Women > Bags > Wallets',
  },
}

/** Stands in for a real service: it goes by colour and outline, and guesses brands from the label's colour. */
function suggest({ colours, shape }: PhotoFacts, label?: PhotoFacts) {
  // With no colours the titles begin with 'Multicolor'; with `Red` first and a tall outline, the
  // first title is `Red Midi Dress`.
  const [colour = 'Multicolor'] = colours
  // Titles, descriptions and categories are all mapped from this one list, so equal positions
  // belong to the same guess.
  const guesses = Object.entries(GUESSES[shape])
  const brands = label ? searchBrands(brandByName, label.colours[0]?.charAt(0) ?? '') : []
  return {
    id: randomId(),
    title: guesses.map(([name]) => `${colour} ${name}`),
    description: guesses.map(
      ([name]) => `${name} in ${colour.toLowerCase()}. Please see the photos for its condition.`,
    ),
    brand: brands.slice(0, 3).map((brand) => brand.label),
    category: guesses.map(([, path]) => categoryAt(path)),
    primaryColor: colours.map((name) => `t_${name}`),
  }
}

export const suggestionEndpoints: EndpointGroup = (api, backend) => {
  const stored = backend.records<ReturnType<typeof suggest>>('aiSuggestions')
  const describe = async ({ url }: { url: string }) => describePhoto(await photoAt(backend.photos, url))

  api.post('/api/rest/v1/ai/predict', async (c) => {
    const { images, tralixItemID: itemId } = await prediction.validate(await c.req.json())
    const { uid } = c.var.seller
    // The uid comes from the login, not from the body, so another seller's item counts as missing.
    if (!c.var.documents.get(`users/${uid}/items/${itemId}`))
      throw new WebApiError(404, 'There is no such item.')

    // Without a label photo the second argument is undefined, and `suggest` then offers no brands.
    const suggestions = suggest(await describe(images.cover), images.label && (await describe(images.label)))
    stored.set(uid, suggestions, itemId)
    return c.json({ itemId, suggestions })
  })

  // Most items have none, which is no failure: a browser would report each 404 in its console.
  api.get('/api/rest/v1/ai/stored-suggestions/:itemId', (c) =>
    c.json({ suggestions: stored.get(c.var.seller.uid, c.req.param('itemId')) }),
  )
}
