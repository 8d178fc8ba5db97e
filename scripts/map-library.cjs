// Builds the map library for the browser from its sources, without the parts that the application never uses.
// They are a quarter of it, and the first screen would wait for them.
const {execFileSync} = require('node:child_process')
const {createHash} = require('node:crypto')
const {existsSync, mkdirSync, readFileSync, renameSync, writeFileSync} = require('node:fs')
const {dirname, join} = require('node:path')

const packages = join(__dirname, '../node_modules')
const sourcesOf = name => join(packages, name, 'src')

const layers = '(circle|color_relief|fill_extrusion|heatmap|hillshade|raster)'
/** Files that are replaced by empty ones. */
const omitted = [
  // The globe and terrain.
  /projection\/(globe|vertical_perspective)_/,
  /\/(render\/terrain|terrain_tile_manager|render_to_texture|raster_dem_\w+)\.ts$/,
  // Kinds of layers and sources.
  new RegExp(`/style_layer/${layers}_`),
  new RegExp(`/(draw_|program/)(${layers}|collision|collision_debug|debug|sky|terrain)`),
  /\/bucket\/(circle|fill_extrusion|heatmap)_bucket\.ts$/,
  /\/source\/(canvas|image|raster_tile|video)_source\.ts$/,
  /vector_tile_mlt\.ts$/,
  /cluster-tile-index\.ts$/,
  // Controls, markers and popups.
  /\/ui\/(control\/|hash|marker|popup)/,
  // Validation and migration of styles.
  /style-spec\/src\/(diff|format|migrate|validate|visit)/,
]
const emptyShader = new RegExp(
  `/glsl/(${layers}|atmosphere|collision|debug|sky|terrain|_projection_globe)`,
)

/** Replaces each export of a file by a class that does nothing. */
function hollow(source) {
  const declared = source.matchAll(/^export (?:abstract )?(?:class|const|function) (\w+)/gm)
  const listed = source.matchAll(/^export \{([^}]*)\}/gm)
  const names = [
    ...Array.from(declared, ([, name]) => name),
    ...Array.from(listed, ([, list]) => list.split(',')).flat(),
  ].filter(name => /^\s*\w+\s*$/.test(name))
  return `
    const nothing = function () {}
    export default nothing
    export {${names.map(name => `nothing as ${name}`).join()}}`
}

const subjects = ['source', 'sprite', 'glyphs', 'layer', 'light', 'sky', 'terrain', 'filter']
const noValidation = `
  const pass = () => []
  export const emitValidationErrors = () => false
  export const validateStyle = Object.assign(() => [], {
    ${[...subjects, 'paintProperty', 'layoutProperty'].map(subject => `${subject}: pass`).join()}
  })
  export const {
    source: validateSource, light: validateLight, sky: validateSky, terrain: validateTerrain,
    filter: validateFilter, paintProperty: validatePaintProperty,
    layoutProperty: validateLayoutProperty
  } = validateStyle`

/** The library's workers run the same code as the page. */
const entry = `
  import 'maplibre-gl/src/source/worker'
  export {Map} from 'maplibre-gl/src/ui/map'
  export {config} from 'maplibre-gl/src/util/config'`
const toModule = text => `
  function library() {${text}; return parts}
  const {Map: LibraryMap, config} = library()
  const worker = new Blob(['(' + library + ')()'], {type: 'text/javascript'})
  config.WORKER_URL = URL.createObjectURL(worker)
  export {LibraryMap as Map}`

/** What the library reads of the description of styles. The rest explains or validates them. */
const described = /^\$|^((layout|paint)_(background|fill|line|symbol)|light|projection|sky)$/
const explaining = ['doc', 'example', 'requires', 'sdk-support', 'units']
const withoutExplanations = json => {
  const description = Object.entries(JSON.parse(json)).filter(([name]) => described.test(name))
  return JSON.stringify(Object.fromEntries(description), (key, value) =>
    explaining.includes(key) ? undefined : value,
  )
}

const leaveOut = {
  name: 'leave-out',
  setup(build) {
    const found = new Set()
    build.onLoad({filter: /.*/}, ({path}) => {
      if (emptyShader.test(path)) return {contents: `export default ''`}
      if (path.endsWith('/style/validate_style.ts')) return {contents: noValidation}
      if (path.endsWith('/reference/v8.json'))
        return {contents: withoutExplanations(readFileSync(path, 'utf8')), loader: 'json'}
      if (path.endsWith('/maplibre-gl/package.json'))
        return {contents: JSON.stringify({version: require(path).version}), loader: 'json'}
      const pattern = omitted.find(candidate => candidate.test(path))
      if (!pattern) return
      found.add(pattern)
      return {contents: hollow(readFileSync(path, 'utf8'))}
    })
    build.onEnd(() => {
      const missing = omitted.filter(pattern => !found.has(pattern))
      // A new version may have renamed files.
      if (missing.length > 0) throw new Error(`The map library has no ${missing.join(', ')}`)
    })
  },
}

async function build(file) {
  const {outputFiles} = await require('esbuild').build({
    stdin: {contents: entry, resolveDir: packages},
    alias: {
      '@maplibre/maplibre-gl-style-spec': sourcesOf('@maplibre/maplibre-gl-style-spec'),
      '@maplibre/geojson-vt': sourcesOf('@maplibre/geojson-vt'),
    },
    plugins: [leaveOut],
    bundle: true,
    minify: true,
    format: 'iife',
    globalName: 'parts',
    target: 'es2020',
    tsconfigRaw: {compilerOptions: {useDefineForClassFields: false}},
    write: false,
  })
  mkdirSync(dirname(file), {recursive: true})
  // Several builds may make it at once, and one that is interrupted must leave no file that others take for whole.
  const unfinished = `${file}.${process.pid}`
  writeFileSync(unfinished, toModule(outputFiles[0].text))
  renameSync(unfinished, file)
}

/** Returns the file to bundle instead of the package. It is built once for each version. */
function mapLibrary() {
  const sources = [__filename, join(packages, 'maplibre-gl/package.json')]
  const version = createHash('sha256')
  for (const source of sources) version.update(readFileSync(source))
  const name = `map-library-${version.digest('hex').slice(0, 12)}.js`
  const file = join(packages, '.cache/quorvel', name)
  // Metro reads its configuration synchronously.
  if (!existsSync(file)) execFileSync(process.execPath, [__filename, file], {stdio: 'inherit'})
  return file
}

module.exports = {mapLibrary}

if (require.main === module) build(process.argv[2])
