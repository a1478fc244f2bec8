const { readdirSync } = require('node:fs')

/** From the top down: a layer may import only those after it. */
const LAYERS = [
  'app',
  'navigation',
  'screens',
  'forms',
  'item',
  'marketplaces',
  'components',
  'model',
  'core',
]

const TEST_HELPER = '\\.testing\\.tsx?$'
const TEST = '\\.test(ing)?\\.tsx?$'

const MARKETPLACES = readdirSync(`${__dirname}/src/marketplaces/adapters`).filter(
  (name) => !name.includes('.'),
)

/** The registry of adapters, and the tables of forms, field kinds and providers. */
const MARKETPLACE_TABLES = '^src/(marketplaces/adapters|forms/marketplaces)/[^/]+$'

/** Who else may reach into one marketplace's folders. */
const EXCEPTIONS = {
  // A new item's eBay listing starts from the policies in the connection's document.
  ebay: ['^src/item/useUserService\\.ts$'],
  // The page of all fields fills Mercari's with samples. The size mapper must be told Mercari's sizes.
  mercari: ['^src/(app/kit/fields/sampleFields|marketplaces/sizes/sizeServices)\\.ts$'],
  vestiaire: ['^src/screens/(Popups/MoreActions|Item/marketplace/ListingInformation)\\.tsx$'],
}

const forbidden = [
  ...LAYERS.slice(1).map((layer, index) => ({
    name: `${layer}-imports-downwards`,
    from: { path: `^src/${layer}/` },
    to: { path: `^src/(${LAYERS.slice(0, index + 1).join('|')})/` },
  })),
  ...MARKETPLACES.map((name) => ({
    name: `${name}-only-through-the-tables`,
    comment: "A marketplace's adapter and form are known to the folders of its own name, and to the tables.",
    from: { path: '^src/', pathNot: [`/${name}/`, MARKETPLACE_TABLES, TEST, ...(EXCEPTIONS[name] ?? [])] },
    to: { path: `^src/(marketplaces/adapters|forms/marketplaces)/${name}/` },
  })),
  {
    name: 'forms-ask-with-the-session',
    comment: 'These would leave out the cookies or the user agent: see `useMarketplaceSession`.',
    from: { path: '^src/(forms|screens)/', pathNot: TEST },
    to: {
      path: '^src/marketplaces/requests/(CORSWebRequest|getCookeWebRequest|createSiteClient|sendToSite)',
    },
  },
  {
    name: 'only-the-frame-holds-the-transport',
    comment: '`sendToSite` keeps a session from strangers.',
    from: { path: '^src/', pathNot: ['/requests/sendToSite\\.ts$', TEST] },
    to: { path: '^src/marketplaces/requests/transport' },
  },
  {
    name: 'no-cycles',
    from: {},
    to: { circular: true },
  },
  {
    name: 'everything-resolves',
    from: {},
    to: { couldNotResolve: true, path: '^(#/|\\.)' },
  },
  {
    name: 'app-knows-no-back-end',
    from: { path: '^src/' },
    to: { path: '^(backend|e2e|bench|scripts)/' },
  },
  {
    name: 'product-uses-no-test-helper',
    from: { path: '^(src|backend)/', pathNot: TEST },
    to: { path: TEST_HELPER },
  },
  {
    name: 'back-end-reads-only-the-model',
    comment:
      'Exceptions: both sides must agree on the local ports, which are settings of the app, and on the flag codes.',
    from: { path: '^backend/' },
    to: {
      path: '^src/',
      pathNot: '^src/(model/|core/settings/|core/flags/(featureFlags|alwaysTrueWhiteList))',
    },
  },
  {
    name: 'stand-ins-only-through-their-table',
    from: { path: '^backend/(?:sites/)?([^/]+)', pathNot: '^backend/sites/sites\\.ts$' },
    to: { path: '^backend/sites/(?!frame/|pages/)[^/]+/', pathNot: '^backend/sites/$1/' },
  },
  {
    name: 'model-is-plain-data',
    comment: 'The back end loads the model under Node.js.',
    from: { path: '^src/model/', pathNot: TEST },
    to: { path: 'node_modules/(react|expo|firebase|axios)', reachable: true },
  },
]

module.exports = {
  forbidden: forbidden.map((rule) => ({ ...rule, severity: 'error' })),
  options: {
    // The cruiser cannot load TypeScript 7, and would then look at nothing.
    parser: 'swc',
    tsConfig: { fileName: 'tsconfig.json' },
    doNotFollow: { path: 'node_modules' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['react-native', 'import', 'require', 'default'],
      extensions: ['.ts', '.tsx', '.js', '.json'],
    },
  },
}
