// What every browser has and jsdom lacks.
window.matchMedia ??= () => ({
  matches: false,
  addListener() {},
  removeListener() {},
  addEventListener() {},
  removeEventListener() {},
})
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}
Element.prototype.animate ??= () => {}
// Sets the `open` flag and nothing else: with this pair, focus does not move and no `close` event
// is fired.
HTMLDialogElement.prototype.showModal ??= function () {
  this.open = true
}
HTMLDialogElement.prototype.close ??= function () {
  this.open = false
}
const {TextDecoder, TextEncoder} = require('node:util')
globalThis.TextDecoder ??= TextDecoder
globalThis.TextEncoder ??= TextEncoder
// A round trip through V8's serializer keeps Maps, Dates and cycles, which JSON would lose.
globalThis.structuredClone ??= value => {
  const {deserialize, serialize} = require('node:v8')
  return deserialize(serialize(value))
}
for (const name of ['mark', 'measure', 'clearMarks', 'clearMeasures'])
  performance[name] ??= () => {}
