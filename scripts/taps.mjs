// Taps whatever can be pressed on every screen once and twice, and tells where the second tap did something.
import {buildForBrowser} from './build.mjs'
import {installChromium, installPackages} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

installPackages()
const chromium = installChromium()
const build = await buildForBrowser()
await runTool('tsx', ['test/tour/taps.ts', build, ...process.argv.slice(2)], {
  env: {CHROMIUM: chromium},
})
