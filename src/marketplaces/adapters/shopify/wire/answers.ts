import { array, boolean, type ObjectShape, object, type Schema, string } from 'yup'
import { fieldOf, textFieldOf } from '#/core/errors/clientErrors'
import { readAnswer } from '#/marketplaces/requests/readAnswer'

const id = string().required()

const edges = <Shape extends ObjectShape>(node: Shape) =>
  object({ edges: array(object({ node: object(node) })).required() })

const nodesOf = <Node>(list: { edges: { node: Node }[] }) => list.edges.map(({ node }) => node)

const userErrors = array(object({ message: string().required() }))

/** One root field of an answer's data; nothing when it is missing or has another shape. */
const readRoot = <Value>(answer: unknown, name: string, schema: Schema<Value>) =>
  readAnswer(schema, fieldOf(fieldOf(answer, 'data'), name))

/** How the admin says no inside an answer with the status 200. Even an empty list of errors is a no. */
export function readErrors(answer: unknown) {
  const [errors, error] = [fieldOf(answer, 'errors'), fieldOf(answer, 'error')]
  if (errors === undefined && error === undefined) return undefined
  const entries: unknown[] = Array.isArray(errors) ? errors : []
  return {
    isThrottled: entries.some((entry) => fieldOf(fieldOf(entry, 'extensions'), 'code') === 'THROTTLED'),
    firstMessage: textFieldOf(entries[0], 'message'),
    context:
      errors === undefined
        ? { error: JSON.stringify(error, null, 2) }
        : { errors: JSON.stringify(errors, null, 2) },
  }
}

type Mutation = 'productCreate' | 'productUpdate' | 'publishablePublish'

/** What a mutation objects to; nothing when the answer is not that mutation's. */
export const readUserErrors = (answer: unknown, mutation: Mutation) =>
  readRoot(answer, mutation, object({ userErrors: userErrors.required() }))?.userErrors.map(
    ({ message }) => message,
  )

export function readShopInformation(answer: unknown) {
  const publications = readRoot(answer, 'publications', edges({ id }))
  const locations = readRoot(answer, 'merchantLocations', edges({ id, shipsInventory: boolean().nullable() }))
  return {
    publicationId: publications && nodesOf(publications)[0]?.id,
    locationId: locations && nodesOf(locations).find(({ shipsInventory }) => shipsInventory)?.id,
  }
}

const stagedTarget = object({
  url: string().required(),
  resourceUrl: string().required(),
  parameters: array(object({ name: string().required(), value: string().defined() })).required(),
})

export const readStagedTarget = (answer: unknown) =>
  readRoot(answer, 'stagedUploadsCreate', object({ stagedTargets: array(stagedTarget) }))?.stagedTargets?.at(
    -1,
  )

export const readCreatedProduct = (answer: unknown) =>
  readRoot(answer, 'productCreate', object({ product: object({ id }) }))?.product.id

export const readProductByHandle = (answer: unknown) =>
  readRoot(answer, 'productByHandle', object({ id }))?.id

export function readCollections(answer: unknown) {
  const collections = readRoot(answer, 'collections', edges({ id, title: string().defined() }))
  return collections && nodesOf(collections)
}

export function readLocations(answer: unknown) {
  const locations = readRoot(answer, 'locations', edges({ id, name: string().nullable() }))
  return locations && nodesOf(locations)
}
