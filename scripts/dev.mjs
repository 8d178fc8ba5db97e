// The application with fast reload and the simulated service, at one address.
import {createServer} from 'node:net'

import {installPackages} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

installPackages()
const {tsImport} = await import('tsx/esm/api')
const {openForDevelopment} = await tsImport('../simulator/development.ts', import.meta.url)
const [servicePort, bundlerPort] = await Promise.all([freePort(), freePort()])
const address = await openForDevelopment({servicePort, bundlerPort}).catch(failure => {
  console.error(failure.message)
  process.exit(1)
})
await Promise.race([
  runTool('expo', ['start', '--web', '--localhost', '--port', String(bundlerPort)], {
    env: {BROWSER: 'none', CI: ''},
    // There is no service at its own address.
    output: line => console.log(line.replaceAll(`http://localhost:${bundlerPort}`, address)),
  }),
  runTool(
    'tsx',
    ['watch', '--clear-screen=false', '--include', 'simulator/**/*', 'simulator/main.ts'],
    {env: {PORT: String(servicePort), SERVICE_HOST: '', BUNDLER_PORT: String(bundlerPort)}},
  ),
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
