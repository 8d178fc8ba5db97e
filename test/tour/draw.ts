import {mkdirSync, rmSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {parseArgs} from 'node:util'
import {sortBy} from 'es-toolkit'
import {type Browser, chromium, type Page} from 'playwright-core'

import {startService} from '../../simulator/service/startService'
import {browserOptions, openPage, type Visit} from '../browser/session'
import {layOut} from './pages'
import {chooseStops, type ListedStop, toursOf} from './stops'
import {walk} from './walk'

type Look = Required<Pick<Visit, 'appearance' | 'size'>>

const looks: readonly Look[] = [
  {appearance: 'light', size: 'phone'},
  {appearance: 'light', size: 'tablet'},
  {appearance: 'dark', size: 'phone'},
  {appearance: 'dark', size: 'tablet'},
]

export interface Picture extends Look {
  stop: ListedStop
  file: string
  troubles: readonly string[]
}

const FOLDER = join(__dirname, '../../tour')

/** `tsx test/tour/draw.ts BUILD [--area AREA] [NAME…]`: draws what is named, or everything. */
async function main() {
  const {values, positionals} = parseArgs({
    allowPositionals: true,
    options: {area: {type: 'string', multiple: true, default: []}},
  })
  const [build = '', ...names] = positionals
  const stops = chooseStops(names, values.area)
  rmSync(FOLDER, {recursive: true, force: true})
  mkdirSync(FOLDER)

  const browser = await chromium.launch(browserOptions)
  const pictures = (await Promise.all(looks.map(look => draw(browser, build, look, stops)))).flat()
  for (const appearance of ['light', 'dark'] as const) {
    const ofTheme = pictures.filter(picture => picture.appearance === appearance)
    await layOut(browser, FOLDER, appearance, ofTheme)
  }
  await browser.close()
  report(pictures)
}

/** One look of all stops. What a screen changes at its service reaches none of the other looks. */
async function draw(
  browser: Browser,
  build: string,
  look: Look,
  stops: readonly ListedStop[],
): Promise<Picture[]> {
  const {port, service, close} = await startService({staticFolder: build})
  // A picture is taken when nothing moves.
  for (const vehicleId of service.data.vehicles.keys()) service.drives.pause(vehicleId)
  const pictures: Picture[] = []
  for (const {as, stops: ofPerson} of toursOf(stops)) {
    const page = await openPage(browser, `http://localhost:${port}`, {
      ...look,
      href: `/?tour=1${look.size === 'tablet' ? '&tablet=1' : ''}`,
      as,
    })
    const {begin, visit} = walk(page, service)
    await begin()
    for (const stop of ofPerson) {
      const words = [stop.name, stop.caption, look.appearance, look.size]
      const file = `${words.filter(Boolean).join('-').replaceAll(/\W+/g, '-')}.png`
      const troubles = await visit(stop, async () =>
        writeFileSync(join(FOLDER, file), await photograph(page)),
      )
      pictures.push({...look, stop, file, troubles})
    }
    await page.context().close()
  }
  await close()
  return sortBy(pictures, [({stop}) => stops.indexOf(stop)])
}

/** Waits until two pictures in a row are the same. A driving vehicle pulses for ever. */
async function photograph(page: Page): Promise<Buffer> {
  let before = await page.screenshot()
  for (let attempt = 0; attempt < 8; attempt++) {
    const after = await page.screenshot()
    if (after.equals(before)) return after
    before = after
  }
  return before
}

function report(pictures: readonly Picture[]) {
  for (const {stop, appearance, size, troubles} of pictures) {
    for (const trouble of troubles)
      console.error(`${stop.name} (${appearance}, ${size}): ${trouble}`)
  }
  console.log(
    `${pictures.length} pictures: ${join(FOLDER, 'light.html')}, dark.html and light-*.png`,
  )
  if (pictures.some(({troubles}) => troubles.length > 0)) process.exitCode = 1
}

main().then(
  () => process.exit(),
  (failure: unknown) => {
    console.error(failure instanceof Error ? failure.message : failure)
    process.exit(1)
  },
)
