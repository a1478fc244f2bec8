/*
 * Lists, saves and deletes templates, always under the uid of the logged-in seller. One PUT both
 * creates and replaces, told apart by whether the body has an `id`.
 */
import { object, string } from 'yup'
import { randomId } from '../randomId'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const PATH = '/api/templates'

const templateSchema = object({
  id: string(),
  name: string().required().max(50),
  description: string().max(150),
  item: object().required(),
})

/** The saved forms from which a seller starts new items. */
export const templateEndpoints: EndpointGroup = (api, backend) => {
  const templates = backend.records<object>('templates')

  api.get(PATH, (c) => c.json(templates.list(c.var.seller.uid)))

  api.put(PATH, async (c) => {
    const { uid } = c.var.seller
    // `strict` turns off yup's casting, so a number sent as the name fails instead of becoming
    // text.
    const { id, name, description, item } = await templateSchema.validate(await c.req.json(), {
      strict: true,
    })
    // Without this check, a client could bring back a deleted template by saving it again.
    if (id && !templates.get(uid, id)) throw new WebApiError(404, 'This template no longer exists.')

    const template = { id: id || randomId(), name, description, item }
    templates.set(uid, template, template.id)
    return c.json(template)
  })

  api.delete(`${PATH}/:id`, (c) => {
    templates.delete(c.var.seller.uid, c.req.param('id'))
    return c.json({})
  })
}
