// Goes to every screen, overlay and sheet. `draw` takes pictures of them, in both themes, on a phone and on a tablet;
// `taps` tells where two taps do something else than one.
import {buildForBrowser} from './build.mjs'
import {installChromium, installPackages} from './install-missing.mjs'
import {runTool, temporaryFolder} from './run-tool.mjs'

installPackages()
const chromium = installChromium()
const build = await buildForBrowser()
const [tool, ...args] = process.argv.slice(2)
await runTool('tsx', [`test/tour/${tool}.ts`, build, ...args], {
  env: {CHROMIUM: chromium, TMPDIR: temporaryFolder(tool)},
})
