const {getConfig} = require('expo/config')
const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// The compressed fonts of the browser build.
config.resolver.assetExts.push('woff2')

// The barcode reader of the browser build.
config.resolver.assetExts.push('wasm')

// The build configuration is written into the bundled files: those made with another one are stale.
config.cacheVersion = JSON.stringify(getConfig(__dirname, {isPublicConfig: true}).exp)

module.exports = config
