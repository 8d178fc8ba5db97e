const {dirname, join, relative} = require('node:path')

/** In this order: a folder may only import from those before it. */
const stairs = [
  'platform',
  'themes',
  'icons',
  'images',
  'state/readers',
  'state/requests',
  'state',
  'navigation',
  'components',
  'screens',
  'app',
]

/** `src/screens/liveMap/cards/x.ts` belongs to the folder `screens` and its area `liveMap`, `src/state/requests/x.ts`
 * to `state/requests`. */
function placeOf(file) {
  const [root, folder, part = ''] = relative(join(__dirname, '..'), file).split(/[\\/]/)
  if (root !== 'src') return undefined
  const height = [`${folder}/${part.split('.')[0]}`, folder]
    .map(stair => stairs.indexOf(stair))
    .find(at => at >= 0)
  return height === undefined ? undefined : {height, area: folder === 'screens' ? part : undefined}
}

function mistake(from, to) {
  if (to.height > from.height) return 'Imports go down the stairs of ARCHITECTURE.md, never up.'
  if (to.height === from.height && to.area !== from.area) {
    return 'One area of screens imports nothing from another: what both need moves down.'
  }
  return undefined
}

const importsGoDown = {
  create(context) {
    // A test may surround what it tests with anything.
    const from = /\.test\.tsx?$/.test(context.filename) ? undefined : placeOf(context.filename)
    if (!from) return {}
    const check = ({source}) => {
      if (typeof source?.value !== 'string') return
      const file = source.value.startsWith('@/')
        ? join(__dirname, '../src', source.value.slice(2))
        : source.value.startsWith('.') && join(dirname(context.filename), source.value)
      const to = file && placeOf(file)
      const message = to && mistake(from, to)
      if (message) context.report({node: source, message})
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    }
  },
}

module.exports = {meta: {name: 'house'}, rules: {'imports-go-down': importsGoDown}}
