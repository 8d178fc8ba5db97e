const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// The compressed fonts of the browser build.
config.resolver.assetExts.push('woff2')

// The barcode reader of the browser build.
config.resolver.assetExts.push('wasm')

module.exports = config
