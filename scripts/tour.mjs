// Goes to every screen, overlay and sheet. `draw` takes pictures of them, in browsers and on phones; `taps` tells where
// two taps do something else than one.
import {installChromium, installPackages} from './install-missing.mjs'
import {runTool, temporaryFolder} from './run-tool.mjs'

installPackages()
const [tool, ...args] = process.argv.slice(2)
await runTool('tsx', [`test/tour/${tool}.ts`, ...args], {
  env: {CHROMIUM: installChromium(), TMPDIR: temporaryFolder(tool)},
})
