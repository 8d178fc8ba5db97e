// Measures the application's own code in the browser of the tests, compiled for production. `npm run bench
// start`, `map` or `trip` runs only that part.
import {readFileSync, writeFileSync} from 'node:fs'
import {createServer} from 'node:http'
import {join} from 'node:path'

import {installChromium, installPackages} from './install-missing.mjs'
import {runTool, temporaryFolder} from './run-tool.mjs'

installPackages()
const executablePath = installChromium()
const [part] = process.argv.slice(2)
const scratch = temporaryFolder('bench')
const bundle = (entry, file) => {
  const options = `--platform web --dev false --minify true --entry-file ${entry}`
  return runTool('expo', ['export:embed', ...options.split(' '), '--bundle-output', file], {
    output: 'ignore',
  })
}
async function measureMessages() {
  const messages = join(scratch, 'messages.js')
  await bundle('bench/index.ts', messages)

  // Browsers only provide storage to pages with an address.
  const server = createServer((request, response) => {
    if (request.url === '/bench.js') {
      response.setHeader('content-type', 'text/javascript').end(readFileSync(messages))
    } else if (request.url === '/') {
      response.setHeader('content-type', 'text/html').end('<script src="/bench.js" defer></script>')
    } else {
      response.writeHead(204).end()
    }
  }).listen(0, 'localhost')
  await new Promise(resolve => server.once('listening', resolve))

  const {chromium} = await import('playwright-core')
  const browser = await chromium.launch({executablePath})
  const page = await browser.newPage()
  page.on('console', message => {
    if (message.type() === 'log') console.log(message.text())
    if (message.type() === 'error') console.error(message.text())
  })
  page.on('pageerror', failure => console.error(failure))
  await page.goto(`http://localhost:${server.address().port}/`)
  await page.waitForFunction(() => ['done', 'failed'].includes(document.title), null, {
    timeout: 300_000,
  })
  const hasFailed = (await page.title()) === 'failed'

  await browser.close()
  server.close()
  return hasFailed
}
const hasFailed = !part && (await measureMessages())

// The live map is measured in a normal build. The bare map is served beside it.
const build = join(scratch, 'build')
await runTool('expo', ['export', '-p', 'web', '--output-dir', build], {output: 'ignore'})
await bundle('bench/bareMap.ts', join(build, 'bare-map.js'))
writeFileSync(
  join(build, 'bare-map.html'),
  '<!doctype html><body style="margin:0;height:100vh"><script src="/bare-map.js"></script>',
)
await runTool('tsx', ['bench/liveMap.ts', build, part ?? ''], {
  env: {CHROMIUM: executablePath, TMPDIR: scratch},
})
process.exit(hasFailed ? 1 : 0)
