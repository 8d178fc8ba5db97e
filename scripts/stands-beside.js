const EDGES = /^(left|right|top|bottom)$/

/** A browser counts from the size of the parent, and does not show the mistake. */
const standsBeside = {
  create(context) {
    if (/\.web\.tsx$|Beside\.tsx$/.test(context.filename)) return {}
    return {
      Property(node) {
        if (!EDGES.test(node.key.name) || node.value.value !== '100%') return
        const message = 'On phones it would stand elsewhere. components/Layout/Beside places it.'
        context.report({node, message})
      },
    }
  },
}

module.exports = {meta: {name: 'layout'}, rules: {'stands-beside': standsBeside}}
