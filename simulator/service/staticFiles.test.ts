import {mkdirSync, mkdtempSync, rmSync, writeFileSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'

import {startService} from './startService'

const SCRIPT = `console.log("${'quorvel '.repeat(500)}")`
const HASHED = '/static/index-489479f5c1323d5af982c6f09d8975d7.js'

it('serves a browser build beside the service', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'build-'))
  mkdirSync(join(folder, 'static'))
  writeFileSync(join(folder, 'index.html'), '<title>Quorvel</title>')
  writeFileSync(join(folder, HASHED), SCRIPT)
  const {port, close} = await startService({staticFolder: folder})
  const get = (path: string, accept: string) =>
    fetch(`http://127.0.0.1:${port}${path}`, {headers: {accept, 'accept-encoding': 'br'}})

  const script = await get(HASHED, '*/*')
  expect(script.headers.get('content-encoding')).toBe('br')
  expect(script.headers.get('cache-control')).toContain('immutable')
  expect(await script.text()).toBe(SCRIPT)

  const page = await get('/some-vehicle/battery', 'text/html')
  expect(await page.text()).toBe('<title>Quorvel</title>')
  expect(page.headers.get('cache-control')).toBe('no-cache')

  expect((await get('/', '*/*')).status).toBe(200)
  expect((await get('/some-vehicle/battery', 'application/json')).status).toBe(404)
  expect((await get('/useraccounts', 'text/html')).status).toBe(401)
  await close()
  rmSync(folder, {recursive: true})
})
