// Draws every screen, overlay and sheet in both themes, on a phone and on a tablet.
import {buildForBrowser} from './build.mjs'
import {installChromium, installPackages} from './install-missing.mjs'
import {runTool, temporaryFolder} from './run-tool.mjs'

installPackages()
const chromium = installChromium()
const build = await buildForBrowser()
await runTool('tsx', ['test/tour/draw.ts', build, ...process.argv.slice(2)], {
  env: {CHROMIUM: chromium, TMPDIR: temporaryFolder('tour')},
})
