import {spawn} from 'node:child_process'
import {once} from 'node:events'
import {createServer} from 'node:net'
import {setTimeout as wait} from 'node:timers/promises'

import {PATIENCE} from '../browser/waiting'
import {type Tab, WINDOW} from './Tab'

interface Answer {
  value: {error?: string; message?: string; sessionId?: string} | null
}

/** Safari's engine, as Debian has it. It needs a screen, and speaks the WebDriver protocol. */
export async function openWebKit(driverPath: string): Promise<Tab> {
  const port = await freePort()
  const screen = await openScreen()
  const driver = spawn(driverPath, [`--port=${port}`], {
    stdio: 'ignore',
    // Ended together with the browser that it starts.
    detached: true,
    env: {...process.env, DISPLAY: screen.name, LIBGL_ALWAYS_SOFTWARE: '1'},
  })
  async function call<Value>(method: string, path: string, body?: object): Promise<Value> {
    const answer = await fetch(`http://127.0.0.1:${port}${path}`, {
      method,
      ...(body && {body: JSON.stringify(body)}),
      signal: AbortSignal.timeout(PATIENCE),
    })
    const {value} = (await answer.json()) as Answer
    if (value?.error) throw new Error(`${path}: ${value.error} ${value.message}`)
    return value as Value
  }
  for (const end = Date.now() + PATIENCE; ; await wait(50)) {
    const isReady = await call('GET', '/status').catch(() => false)
    if (isReady) break
    if (Date.now() > end) throw new Error('WebKitWebDriver does not start')
  }
  const {sessionId} = await call<{sessionId: string}>('POST', '/session', {capabilities: {}})
  const act = <Value>(name: string, body = {}) =>
    call<Value>('POST', `/session/${sessionId}/${name}`, body)
  await act('window/rect', WINDOW)
  await act('timeouts', {script: PATIENCE, pageLoad: PATIENCE})

  return {
    open: url => act('url', {url}),
    read: expression => act('execute/sync', {script: `return (${expression})`, args: []}),
    tap: ({x, y}) =>
      act('actions', {
        actions: [
          {
            ...{type: 'pointer', id: 'finger', parameters: {pointerType: 'mouse'}},
            actions: [
              {type: 'pointerMove', duration: 0, x: Math.round(x), y: Math.round(y)},
              {type: 'pointerDown', button: 0},
              {type: 'pause', duration: 50},
              {type: 'pointerUp', button: 0},
            ],
          },
        ],
      }),
    type: text =>
      act('actions', {
        actions: [
          {
            ...{type: 'key', id: 'keyboard'},
            actions: Array.from(text).flatMap(value => [
              {type: 'keyDown', value},
              {type: 'keyUp', value},
            ]),
          },
        ],
      }),
    goBack: () => act('back'),
    reload: () => act('refresh'),
    async close() {
      await call('DELETE', `/session/${sessionId}`).catch(() => {})
      process.kill(-driver.pid!)
      screen.close()
    },
  }
}

/** A screen that nobody sees. It chooses its name itself. */
async function openScreen() {
  const server = spawn('Xvfb', ['-displayfd', '3'], {stdio: ['ignore', 'ignore', 'ignore', 'pipe']})
  const [name] = await once(server.stdio[3]!, 'data')
  return {name: `:${String(name).trim()}`, close: () => server.kill()}
}

function freePort() {
  return new Promise<number>(resolve => {
    const probe = createServer().listen(0, () => {
      const {port} = probe.address() as {port: number}
      probe.close(() => resolve(port))
    })
  })
}
