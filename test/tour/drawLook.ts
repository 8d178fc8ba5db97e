import {writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {pathToFileURL} from 'node:url'
import {type Browser, chromium, type Page} from 'playwright-core'

import {type RunningService, startService} from '../../simulator/service/startService'
import {browserOptions, openPage, type Person} from '../browser/session'
import {SETTINGS, WINDOW} from '../phone/device'
import {failAfter} from './failingService'
import {isTablet, type Look, type Options, sizeOf} from './looks'
import {findFaults} from './phones/faults'
import {drawPage} from './phones/page'
import {type PhoneInHand, walkOnPhone} from './phones/walkOnPhone'
import {chooseStops, type ListedStop, toursOf} from './stops'
import {walk} from './walk'

export interface Task {
  look: Look
  options: Options
  /** The application for browsers. */
  build: string
  folder: string
}

export interface Picture {
  look: Look
  stop: Pick<ListedStop, 'name' | 'caption' | 'area'>
  file: string
  troubles: readonly string[]
}

/** Visits stops, and writes what can be seen there into a file. */
interface Camera {
  photograph(stop: ListedStop, file: string): Promise<string[]>
  end(): unknown
}

/** Draws one look of the stops, in a process of its own: the phones' code runs in it. What a screen changes at its
 * service reaches none of the other looks. */
async function main() {
  const {build, folder, look, options} = JSON.parse(process.argv[2]!) as Task
  const browser = await chromium.launch(browserOptions)
  const running = await startService({staticFolder: build || undefined})
  const {data, drives} = running.service
  // A picture is taken when nothing moves.
  for (const vehicleId of data.vehicles.keys()) drives.pause(vehicleId)
  for (const name of options.empty) emptyRecords(data, name)

  for (const {as, stops} of toursOf(chooseStops(options.names, options.area))) {
    const use = look.on === 'browser' ? useBrowser : usePhone
    const camera = await use({as, browser, look, options, running})
    for (const stop of stops) {
      const words = [stop.name, stop.caption, look.theme, look.on, isTablet(look) && 'tablet']
      const file = words.filter(Boolean).join('-').replaceAll(/\W+/g, '-')
      const troubles = await camera.photograph(stop, join(folder, file))
      const {area, caption, name} = stop
      const picture: Picture = {look, stop: {name, caption, area}, file: `${file}.png`, troubles}
      process.send!(picture)
    }
    await camera.end()
  }
  await browser.close()
}

function emptyRecords(data: object, name: string) {
  const records = Object.entries(data).find(([kind]) => kind === name)?.[1]
  if (!(records instanceof Map)) throw new Error(`The service has no ${name}.`)
  records.clear()
}

interface Surroundings {
  browser: Browser
  running: RunningService
  look: Look
  options: Options
  as?: Person
}

async function useBrowser({as, browser, look, options, running}: Surroundings): Promise<Camera> {
  async function start() {
    const page = await openPage(browser, `http://localhost:${running.port}`, {
      ...{as, appearance: look.theme, size: look.window},
      href: `/?tour=1${isTablet(look) ? '&tablet=1' : ''}`,
    })
    const {begin, settle, visit} = walk(page, running.service)
    await begin()
    return {page, settle, visit}
  }
  const {page, settle, visit} = await (options.fail ? failAfter(running, start) : start())

  async function press(step: string) {
    const [name = '', text] = step.split('=')
    if (text === undefined)
      await page
        .getByText(name, {exact: true})
        .or(page.getByLabel(name, {exact: true}))
        .last()
        .click()
    else await page.getByLabel(name, {exact: true}).last().fill(text)
    await settle()
  }
  return {
    photograph: (stop, file) =>
      visit(stop, async () => {
        for (const step of options.press) await press(step)
        writeFileSync(`${file}.png`, await takePicture(page))
      }),
    end: () => page.context().close(),
  }
}

/** Waits until two pictures in a row are the same. A driving vehicle pulses for ever. */
async function takePicture(page: Page): Promise<Buffer> {
  let before = await page.screenshot()
  for (let attempt = 0; attempt < 8; attempt++) {
    const after = await page.screenshot()
    if (after.equals(before)) return after
    before = after
  }
  return before
}

async function usePhone({as, browser, look, options, running}: Surroundings): Promise<Camera> {
  const system = look.on as 'android' | 'ios'
  const {height, width} = sizeOf(look)
  Object.assign(WINDOW, {width, height, fontScale: Number(options.text)})
  Object.assign(SETTINGS, {appearance: look.theme, reducesMotion: true, hasBiometrics: true})
  const page = await browser.newPage({viewport: WINDOW, deviceScaleFactor: 2})
  const {stop: end, visit} = walkOnPhone({as, running, system, hasFailingService: options.fail})

  async function photograph({phone}: PhoneInHand, file: string) {
    writeFileSync(`${file}.html`, drawPage(phone, system))
    await page.goto(pathToFileURL(`${file}.html`).href)
    await page.evaluate(() => document.fonts.ready.then(() => {}))
    await page.screenshot({path: `${file}.png`})
  }
  return {
    end,
    async photograph(stop, file) {
      const faults: string[] = []
      const troubles = await visit(stop, async opened => {
        const {finger, phone, settle} = opened
        for (const step of options.press) {
          const [name = '', text] = step.split('=')
          await (text === undefined ? finger.press(name) : finger.type(name, text))
          await settle()
        }
        if (options.keyboard) phone.moveKeyboard(true)
        await settle()
        await photograph(opened, file)
        faults.push(...(await findFaults(opened)))
        // Some lists fetch more when they come to their end.
        let turns = 0
        for (; turns < 5 && phone.views.places.scrollOn(Infinity); turns++) await settle()
        await photograph(opened, `${file}-end`)
        if (options.keyboard) phone.moveKeyboard(false)
      })
      return [...troubles, ...faults]
    },
  }
}

main().then(
  () => process.exit(),
  (failure: unknown) => {
    console.error(failure instanceof Error ? failure.message : failure)
    process.exit(1)
  },
)
