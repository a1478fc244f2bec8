/**
 * Bundles the bare page with Expo's defaults, plus the app's `node_modules` folder and its
 * transform options.
 */
const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const app = require('../../metro.config')

const config = getDefaultConfig(__dirname)
config.watchFolders = [path.join(app.projectRoot, 'node_modules')]
config.transformer.getTransformOptions = app.transformer.getTransformOptions

module.exports = config
