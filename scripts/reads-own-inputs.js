const {existsSync} = require('node:fs')
const {dirname, join} = require('node:path')

const HOOK = 'useGlobalNavigationProps'

/** The compiler knows the inputs of each name, but not which screen encloses the call. */
const readsOwnInputs = {
  create(context) {
    if (/\.test\.tsx?$/.test(context.filename)) return {}
    const declared = new Set()
    const calls = []
    return {
      VariableDeclarator: ({id}) => void declared.add(id.name),
      FunctionDeclaration: ({id}) => void declared.add(id?.name),
      CallExpression(node) {
        const [name] = node.arguments
        if (node.callee.name === HOOK && typeof name?.value === 'string') calls.push(name)
      },
      'Program:exit'() {
        for (const name of calls) {
          const isPart = existsSync(join(dirname(context.filename), `${name.value}.tsx`))
          if (isPart || declared.has(name.value)) continue
          const message = `Only ${name.value} and its parts, in the same folder, read its inputs.`
          context.report({node: name, message})
        }
      },
    }
  },
}

module.exports = {meta: {name: 'screens'}, rules: {'reads-own-inputs': readsOwnInputs}}
