/*
 * Checks that a category tree follows the shape it is given, and that a renaming table rejects
 * keys matching no category.
 */
import { CategoryTree } from './CategoryTree'
import { kindAt } from './categories'
import { renamed } from './renamed'

test('a marketplace shapes the depth, identifiers and extras of its tree', () => {
  const tree = new CategoryTree({
    // Without the department, the groups of Kids become the top categories; other departments get
    // no path, so `leafFor` finds nothing.
    pathOf: ({ names: [department, ...rest] }) => (department === 'Kids' ? rest : undefined),
    idOf: (path) => path.join('&'),
    extrasOf: (_, { sizes }) => ({ isSized: Boolean(sizes) }),
  })

  expect(tree.childrenOf().map(({ id }) => id)).toEqual(['Clothing', 'Costumes'])
  expect(tree.leafFor(kindAt('Kids > Clothing > Tops'))).toMatchObject({
    path: ['Clothing', 'Clothing&Tops'],
    isLeaf: true,
    extras: { isSized: true },
  })
  expect(tree.leafFor(kindAt('Men > Shoes > Boots'))).toBeUndefined()
})

test('a new name for a category that the app does not have is refused', () => {
  // "Tops" stands under Women and Kids, but no path leads from Men to it.
  expect(() => renamed({ 'Men > Tops': 'Shirts' })).toThrow('Men > Tops')
})
