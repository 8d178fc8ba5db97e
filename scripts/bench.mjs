// Measures the application's own code in the browser that the tests use, compiled as for production.
import {mkdtempSync, readFileSync, rmSync} from 'node:fs'
import {createServer} from 'node:http'
import {tmpdir} from 'node:os'
import {join} from 'node:path'

import {installChromium, installPackages} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

installPackages()
const executablePath = installChromium()
const scratch = mkdtempSync(join(tmpdir(), 'quorvel-bench-'))
const bundle = join(scratch, 'bench.js')
const options = '--platform web --dev false --minify true --entry-file bench/index.ts'
await runTool('expo', ['export:embed', ...options.split(' '), '--bundle-output', bundle], {
  output: 'ignore',
})

// Storage is only given to pages with an address.
const server = createServer((request, response) => {
  if (request.url === '/bench.js') {
    response.setHeader('content-type', 'text/javascript').end(readFileSync(bundle))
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
rmSync(scratch, {recursive: true, force: true})
process.exit(hasFailed ? 1 : 0)
