// The system's views on iOS have continuous corners. React Native only draws them for a view whose style sets
// this, and has no default, so it is added to every style with a corner radius.
const isRadius = name => /^border\w*Radius$/.test(name)
const nameOf = ({key}) => key?.name ?? key?.value

module.exports = ({types}) => ({
  visitor: {
    Program(program) {
      // Done before all other plugins, one of which copies the source of animations.
      program.traverse({
        ObjectExpression({node: style}) {
          const names = style.properties.map(nameOf)
          if (!names.some(isRadius) || names.includes('borderCurve')) return
          const curve = types.stringLiteral('continuous')
          style.properties.push(types.objectProperty(types.identifier('borderCurve'), curve))
        },
      })
    },
  },
})
