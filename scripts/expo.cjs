// Runs Expo's command without its demand for a newer Node.js, which only the builds for phones have.
const {error} = console
console.error = (...texts) => {
  if (!/^\S*Node\.js .* is outdated/.test(texts[0])) error(...texts)
}
require('expo/bin/cli')
