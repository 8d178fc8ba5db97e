import {join} from 'node:path'
import {type BrowserContext, chromium} from 'playwright-core'

import {browserOptions, shareClock} from '../test/browser/session'

/** The activity of a page during some time. For the main thread only processor time counts, because other
 * programs use the machine too. */
export interface Sample {
  /** The times between frames. All times here are in milliseconds. */
  frames: number[]
  /** How often the page itself kept the browser from drawing for more than 50 milliseconds. */
  longTasks: number
  busy: number
  script: number
}

/** The work of the main thread, in milliseconds. */
export interface Work {
  script: number
  /** Layout and style. */
  layout: number
  other: number
}

interface Circumstances {
  prepare?: (context: BrowserContext) => Promise<void>
  /** How many times slower the processor is. */
  slowness?: number
  /** What the page is loaded through. */
  network?: Network
}

export interface Network {
  /** In milliseconds. */
  latency: number
  /** In bytes a second. */
  speed: number
}

export type Subject = Awaited<ReturnType<typeof openSubject>>

/** A page to be measured, in a browser of its own that can be paused while others are measured. */
export async function openSubject(
  address: string,
  {network, prepare, slowness = 1}: Circumstances = {},
) {
  const server = await chromium.launchServer(browserOptions)
  const browser = await chromium.connect(server.wsEndpoint())
  const context = await browser.newContext({viewport: {width: 390, height: 844}})
  await shareClock(context)
  await context.addInitScript({path: join(__dirname, 'probe.js')})
  await prepare?.(context)
  const page = await context.newPage()

  const inspector = await context.newCDPSession(page)
  await inspector.send('Performance.setTimeDomain', {timeDomain: 'threadTicks'})
  await inspector.send('Performance.enable')
  await inspector.send('Emulation.setCPUThrottlingRate', {rate: slowness})
  if (network) {
    const {latency, speed} = network
    await inspector.send('Network.enable')
    await inspector.send('Network.emulateNetworkConditions', {
      ...{offline: false, latency},
      ...{downloadThroughput: speed, uploadThroughput: speed},
    })
  }
  await page.goto(address, {waitUntil: 'commit'})
  const read = async (name: string) => {
    const {metrics} = await inspector.send('Performance.getMetrics')
    return metrics.find(metric => metric.name === name)?.value ?? 0
  }
  const signal = (name: NodeJS.Signals) => process.kill(-server.process().pid!, name)

  return {
    page,
    pause: () => signal('SIGSTOP'),
    resume: () => signal('SIGCONT'),
    async measure(duration: number): Promise<Sample> {
      const [busy, script] = [await read('TaskDuration'), await read('ScriptDuration')]
      const drawn = await page.evaluate<Pick<Sample, 'frames' | 'longTasks'>>(
        `measureFrames(${duration})`,
      )
      return {
        ...drawn,
        busy: ((await read('TaskDuration')) - busy) * 1000,
        script: ((await read('ScriptDuration')) - script) * 1000,
      }
    },
    /** Since the page was opened. */
    async work(): Promise<Work> {
      const [task, script, layout, style] = [
        await read('TaskDuration'),
        await read('ScriptDuration'),
        await read('LayoutDuration'),
        await read('RecalcStyleDuration'),
      ]
      const other = task - script - layout - style
      return {script: script * 1000, layout: (layout + style) * 1000, other: other * 1000}
    },
    /** In bytes, after garbage collection. */
    async memory() {
      await inspector.send('HeapProfiler.collectGarbage')
      return read('JSHeapUsedSize')
    },
    async close() {
      await browser.close()
      await server.close()
    },
  }
}

/** A map that does only what it is told: see `bareMap.ts`. */
export async function openBareMap(address: string, prepare?: Circumstances['prepare']) {
  const subject = await openSubject(`${address}/bare-map.html`, {prepare})
  await subject.page.waitForLoadState()
  return subject
}
