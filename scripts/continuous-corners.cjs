// On iOS the system's own views have corners whose curve begins gently. React Native draws them so only for a
// view whose style asks for it, and has no default for all views: so every style that rounds corners asks.
const isRadius = name => /^border\w*Radius$/.test(name)
const nameOf = ({key}) => key?.name ?? key?.value

module.exports = ({types}) => ({
  visitor: {
    Program(program) {
      // Finished before any other plugin begins: one of them copies the source of animations.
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
