// The application with fast reload and the simulated service, at one address.
import {createServer} from 'node:net'

import {installPackages} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

installPackages()
const developmentPort = String(await freePort())
await Promise.race([
  runTool('expo', ['start', '--web', '--port', developmentPort], {env: {BROWSER: 'none', CI: ''}}),
  runTool('tsx', ['watch', '--include', 'simulator/**/*', 'simulator/main.ts'], {
    env: {DEVELOPMENT_PORT: developmentPort},
  }),
])

function freePort() {
  return new Promise(resolve => {
    const probe = createServer()
    probe.listen(0, () => {
      const {port} = probe.address()
      probe.close(() => resolve(port))
    })
  })
}
