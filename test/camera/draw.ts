import {mkdirSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {pathToFileURL} from 'node:url'
import {type Browser, chromium} from 'playwright-core'

import {browserOptions} from '../browser/session'
import {WINDOW} from '../phone/device'
import {fileOf, type Options, readOptions} from './options'
import {drawPage} from './page'
import {visitAll} from './session'
import {makeSheets} from './sheets'

/** `tsx test/camera/draw.ts ios|android [SCREEN…]`: draws what the phone shows. */
async function main() {
  const options = await readOptions()
  const folder = join(options.out, options.system)
  mkdirSync(folder, {recursive: true})
  const browser = await chromium.launch(browserOptions)
  await drawPhone(browser, folder, options)
  if (options.isWholeTour) await makeSheets(browser, folder, options)
  await browser.close()
}

async function drawPhone(browser: Browser, folder: string, options: Options) {
  await visitAll(options, async ({phone, rest}, stop) => {
    const page = await browser.newPage({viewport: WINDOW, deviceScaleFactor: WINDOW.scale})
    async function photograph(name: string) {
      const file = join(folder, name)
      writeFileSync(`${file}.html`, drawPage(phone, options.system, options.keyboard))
      await page.goto(pathToFileURL(`${file}.html`).href)
      await page.evaluate(() => document.fonts.ready.then(() => {}))
      await page.screenshot({path: `${file}.png`})
      if (!options.isWholeTour) console.log(`${file}.png`)
    }
    if (options.keyboard) phone.moveKeyboard(true)
    await rest()
    await photograph(fileOf(stop))
    // Some lists fetch more when they come to their end.
    let turns = 0
    for (; turns < 5 && phone.views.places.scrollOn(Infinity); turns++) await rest()
    if (turns > 0) await photograph(`${fileOf(stop)}-end`)
    if (options.keyboard) phone.moveKeyboard(false)
    await page.close()
  })
}

main().then(
  () => process.exit(),
  (failure: unknown) => {
    console.error(failure instanceof Error ? failure.message : failure)
    process.exit(1)
  },
)
