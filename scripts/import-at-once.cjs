/** Tests have no module loader of their own: `import('…')` becomes a `require` that runs later. */
module.exports = ({template}) => {
  const toRequire = template.expression('Promise.resolve().then(() => require(PATH))')
  return {
    visitor: {
      CallExpression(path) {
        const {
          arguments: [source],
          callee,
        } = path.node
        if (callee.type === 'Import') path.replaceWith(toRequire({PATH: source}))
      },
      ImportExpression(path) {
        path.replaceWith(toRequire({PATH: path.node.source}))
      },
    },
  }
}
