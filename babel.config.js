/** ES modules that every screen imports and few use: the icons, and the lists behind the browser's `Animated`. */
const RUN_AT_FIRST_USE = /^lucide-react-native\/icons\/|\/exports\/(FlatList|SectionList)$/

/** Metro puts off named imports and `require` until their first use, but no default import. */
const lazyDefaultImports = ({ template, types }) => ({
  visitor: {
    Program: {
      // On the way out, because the preset makes default imports of `import { FlatList } from 'react-native'`.
      exit({ node }) {
        node.body = node.body.map((statement) => {
          const { source, specifiers } = statement
          const isLazy =
            types.isImportDeclaration(statement) &&
            RUN_AT_FIRST_USE.test(source.value) &&
            specifiers.length === 1 &&
            types.isImportDefaultSpecifier(specifiers[0])
          return isLazy ? template.ast`const ${specifiers[0].local} = require(${source}).default` : statement
        })
      },
    },
  },
})

/** A phone's bundle holds every part of the app, so there `laterPart` gets its module without a wait. */
const partsInTheBundle = ({ types }) => ({
  visitor: {
    Program(program) {
      for (const use of program.scope.getBinding('laterPart')?.referencePaths ?? []) {
        if (use.key !== 'callee') continue
        const [importModule] = use.parent.arguments
        importModule.body.callee = types.identifier('require')
      }
    },
  },
})

module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web')
  return {
    presets: ['babel-preset-expo'],
    plugins: isForBrowser ? [lazyDefaultImports] : [lazyDefaultImports, partsInTheBundle],
  }
}
