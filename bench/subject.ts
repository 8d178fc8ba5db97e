import {join} from 'node:path'
import {type BrowserContext, chromium} from 'playwright-core'

import {browserOptions} from '../test/browser/session'

/** What a page did for a while. Of the main thread only the time counts in which it really ran: other programs use
 * the machine too. */
export interface Sample {
  /** From each frame to the next, in milliseconds as all times here. */
  frames: number[]
  /** How many times the page itself kept the browser from drawing for more than 50 milliseconds. */
  longTasks: number
  busy: number
  script: number
}

/** What the main thread did, in milliseconds. */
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
}

export type Subject = Awaited<ReturnType<typeof openSubject>>

/** A page to be measured. It has a browser to itself, which can stand still while others are measured. */
export async function openSubject(address: string, {prepare, slowness = 1}: Circumstances = {}) {
  const server = await chromium.launchServer(browserOptions)
  const browser = await chromium.connect(server.wsEndpoint())
  const context = await browser.newContext({viewport: {width: 390, height: 844}})
  await context.addInitScript({path: join(__dirname, 'probe.js')})
  await prepare?.(context)
  const page = await context.newPage()

  const inspector = await context.newCDPSession(page)
  await inspector.send('Performance.setTimeDomain', {timeDomain: 'threadTicks'})
  await inspector.send('Performance.enable')
  await inspector.send('Emulation.setCPUThrottlingRate', {rate: slowness})
  await page.goto(address)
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
    /** In bytes, without what is about to be thrown away. */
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
