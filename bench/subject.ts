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

export type Subject = Awaited<ReturnType<typeof openSubject>>

/** A page to be measured. It has a browser to itself, which can stand still while others are measured. */
export async function openSubject(
  address: string,
  prepare?: (context: BrowserContext) => Promise<void>,
) {
  const server = await chromium.launchServer(browserOptions)
  const browser = await chromium.connect(server.wsEndpoint())
  const context = await browser.newContext({viewport: {width: 390, height: 844}})
  await context.addInitScript({path: join(__dirname, 'probe.js')})
  await prepare?.(context)
  const page = await context.newPage()
  await page.goto(address)

  const inspector = await context.newCDPSession(page)
  await inspector.send('Performance.setTimeDomain', {timeDomain: 'threadTicks'})
  await inspector.send('Performance.enable')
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
