const {getConfig} = require('expo/config')
const {getDefaultConfig} = require('expo/metro-config')

const {mapLibrary} = require('./scripts/map-library.cjs')

const config = getDefaultConfig(__dirname)

// The compressed fonts of the browser build.
config.resolver.assetExts.push('woff2')

// The barcode reader of the browser build.
config.resolver.assetExts.push('wasm')

const mapLibraryFile = mapLibrary()
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'maplibre-gl'
    ? {type: 'sourceFile', filePath: mapLibraryFile}
    : context.resolveRequest(context, name, platform)

// The build configuration is written into the bundled files: those made with another one are stale.
config.cacheVersion = JSON.stringify(getConfig(__dirname, {isPublicConfig: true}).exp)

module.exports = config
