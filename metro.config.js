const {dirname, join} = require('node:path')

const {getConfig} = require('expo/config')
const {getDefaultConfig} = require('expo/metro-config')

const {mapLibrary} = require('./scripts/map-library.cjs')

const config = getDefaultConfig(__dirname)

// The compressed fonts of the browser build.
config.resolver.assetExts.push('woff2')

// The barcode reader of the browser build.
config.resolver.assetExts.push('wasm')

/** Parts of packages that nothing here uses, and that would weigh on the first screen of the browser build:
 * ready-made entrances and exits, transitions of native screens, and components that recognise gestures of their own. */
const leftOutOfBrowser = [
  /react-native-reanimated.*\/(defaultAnimations|defaultTransitions|screenTransition)\/index/,
  /react-native-reanimated.*\/web\/animation\/\w+\.js$/,
  /react-native-gesture-handler.*\/components\/(GestureButtons|Pressable|touchables)$/,
  // Its other way to write gestures, of which only the detector is needed: it stands around both.
  /react-native-gesture-handler.*\/v3\/(components|gestureStateManager|hooks)$/,
  /react-native-gesture-handler.*\/web\/handlers\/(Fling|Hover|Pinch|Rotation)GestureHandler$/,
  /react-native-gesture-handler.*\/v3\/detectors\/(common|NativeDetector|VirtualDetector\/\w+)$/,
  /react-native-reanimated.*\/component\/PerformanceMonitor\.js$/,
  // The way to fetch that is not taken.
  /axios\/lib\/adapters\/fetch\.js$/,
  // Drawings from texts, and transformations for phones.
  /react-native-svg.*\/(xml|deprecated|utils\/fetchData|extract\/transform|extract\/transformToRn)$/,
  // Pictures that are drawn from a hash.
  /expo-image.*\/(thumbhash\/thumbhash|blurhash\/decode)$/,
]
/** They only ask whether something is a list. Screens that come later have some. */
const asksForLists = /react-native-(reanimated|gesture-handler)\/(?!.*\/component\/FlatList)/
const noList = join(__dirname, 'src/components/Motion/NoFlatList.web.ts')
/** Tells a developer whether the packages fit together. */
const versionCheck = /react-native-reanimated\/scripts\/validate-worklets-version$/
/** Where the package makes its `Animated.View`. */
const animatedComponents = /react-native-reanimated.*\/component\//
const viewOfAnimated = join(__dirname, 'src/components/Motion/ViewOfAnimated.web.tsx')
const mapLibraryFile = mapLibrary()
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'maplibre-gl') return {type: 'sourceFile', filePath: mapLibraryFile}
  if (name.endsWith('/exports/View') && animatedComponents.test(context.originModulePath)) {
    return {type: 'sourceFile', filePath: viewOfAnimated}
  }
  const file = name.startsWith('.') ? join(dirname(context.originModulePath), name) : name
  if (
    platform === 'web' &&
    name.endsWith('/exports/FlatList') &&
    asksForLists.test(context.originModulePath)
  ) {
    return {type: 'sourceFile', filePath: noList}
  }
  if (
    platform === 'web' &&
    name.endsWith('/component/FlatList.js') &&
    context.originModulePath.endsWith('/Animated.js')
  ) {
    return {type: 'empty'}
  }
  // The same parts come in two forms.
  if (name.startsWith('react-native-web/dist/cjs/')) {
    return context.resolveRequest(context, name.replace('/cjs/', '/'), platform)
  }
  const isLeftOut =
    leftOutOfBrowser.some(part => part.test(file)) || (!context.dev && versionCheck.test(file))
  if (platform === 'web' && isLeftOut) return {type: 'empty'}
  return context.resolveRequest(context, name, platform)
}

// The build configuration is written into the bundled files: those made with another one are stale.
config.cacheVersion = JSON.stringify(getConfig(__dirname, {isPublicConfig: true}).exp)

module.exports = config
