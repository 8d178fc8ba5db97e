const {readFileSync} = require('node:fs')
const {dirname, join} = require('node:path')

const packageFolder = dirname(require.resolve('es-toolkit/package.json'))
const list = readFileSync(join(packageFolder, 'dist/index.mjs'), 'utf8')
/** The file of each function, as the package itself lists them. */
const files = new Map(
  Array.from(list.matchAll(/"\.\/([\w/-]+\/(\w+))\.mjs"/g), ([, file, name]) => [name, file]),
)

/** Replaces imports from es-toolkit by imports from the file of each function. The bundler would include the
 * whole package, and the first screen of the browser build would wait for a hundred unused functions. */
module.exports = ({types}) => ({
  visitor: {
    ImportDeclaration(path) {
      if (path.node.source.value !== 'es-toolkit') return
      path.replaceWithMultiple(
        path.node.specifiers.map(specifier => {
          const {name} = specifier.imported
          return types.importDeclaration(
            [specifier],
            types.stringLiteral(`es-toolkit/${files.get(name)}`),
          )
        }),
      )
    },
  },
})
