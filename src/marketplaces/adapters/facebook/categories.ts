/*
 * Asks Facebook for its category tree and for the attributes of a category.
 * toFacebookCategoryAndSpecifics joins the two: it fetches the tree, walks it by the names in our
 * display path, then asks for the attributes of the node it reached. A missing piece at any stage
 * throws FacebookUnableToRetrieveInformation, with the stage in its details.
 */
import { FACEBOOK } from '#/model/marketplaces/constants/facebook'
import type { Category } from '#/model/taxonomy/category'
import { query } from './client'
import { FacebookUnableToRetrieveInformation } from './errors'
import type { FacebookOperationContext } from './FacebookOperationContext'
import { type CategoryNode, dataOf, readCategories } from './wire/answers'

type Listed = { listedID?: string }

/** Our catalogue puts "other-" before some of Facebook's identifiers. */
export const categoryFormat = {
  // Only a leading "other-" is removed: "other-123" gives "123", and an identifier without the
  // prefix passes unchanged. A missing identifier gives an empty text.
  toMarketplaceFormat: (categoryId = '') => categoryId.replace(/^other-/, ''),
  toTralixFormat: (categoryId: string) => `other-${categoryId}`,
}

export async function getCategories(context: FacebookOperationContext, { listedID }: Listed = {}) {
  // A listing that already exists has its tree read from its edit form, a new one from the
  // creation form.
  const { categories, legacy } = readCategories(
    await (listedID
      ? query(context, 'getRootComponentEdit', { listedID })
      : query(context, 'getRootComponentCreate', {})),
  )
  const fn = 'getRootComponentCreate'
  if (!categories) throw new FacebookUnableToRetrieveInformation({ fn, step: 'categories', listedID })
  if (!legacy) throw new FacebookUnableToRetrieveInformation({ fn, step: 'legacyCategories' })
  return { categories, legacy }
}

export async function getCategorySpecifics(
  context: FacebookOperationContext,
  { categoryId }: { categoryId: string },
) {
  const definitions = dataOf(await query(context, 'getAttributesSection', { categoryId })).viewer?.definitions
  // An empty list of definitions passes, since a category may take no attributes; only a missing
  // one throws.
  if (!definitions) throw new FacebookUnableToRetrieveInformation({ fn: 'getAttributesSection', categoryId })
  return definitions
}

/** The category as Facebook has it today, found by its names, and the attributes that it takes. */
export async function toFacebookCategoryAndSpecifics(
  context: FacebookOperationContext,
  { categoryToSearch, listedID }: Listed & { categoryToSearch?: Partial<Category> | null },
) {
  // Tested before any request, because without a path there is nothing to search by.
  if (!categoryToSearch?.id || !categoryToSearch.displayPath) {
    throw new FacebookUnableToRetrieveInformation({
      fn: 'toFacebookCategoryAndSpecifics-1',
      categoryToSearch: JSON.stringify(categoryToSearch),
    })
  }
  const { categories } = await getCategories(context, { listedID })
  // The path must be compared with the kind of name it was built from, and a flag in the
  // category's extras tells which that is.
  const nameKey = categoryToSearch.extras?.[FACEBOOK.navigationalNameBasedKey] ? 'navigational_name' : 'name'
  const category = findCategoryByDisplayPath(categories, categoryToSearch.displayPath, nameKey)
  if (!category?.id) {
    throw new FacebookUnableToRetrieveInformation({
      fn: 'toFacebookCategoryAndSpecifics-2',
      facebookCategory: JSON.stringify(category),
    })
  }
  // Uses the identifier just found in the tree, not the one stored with our category, which serves
  // only for the test above.
  return { category, specifics: await getCategorySpecifics(context, { categoryId: category.id }) }
}

/** A branch that is shorter than the path ends at its leaf. */
function findCategoryByDisplayPath(
  nodes: CategoryNode[],
  [name, ...below]: string[],
  nameKey: 'name' | 'navigational_name',
): CategoryNode | undefined {
  // An empty path finds nothing, and so does a name that is not on this level.
  const node = name === undefined ? undefined : nodes.find((each) => each[nameKey] === name)
  const children = node?.virtual_category_ordered_children
  // For the path A, B, C, a node B without children is returned as the result. If B has children
  // but none is called C, the result is undefined and the caller throws.
  return below.length > 0 && children?.length ? findCategoryByDisplayPath(children, below, nameKey) : node
}
