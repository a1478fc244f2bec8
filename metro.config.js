const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when it is imported, so start-up pays only for the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

// Redux Toolkit would get both builds of immer, the ES module and the CommonJS one.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(name === 'immer' ? { ...context, isESMImport: true } : context, name, platform)

module.exports = config
