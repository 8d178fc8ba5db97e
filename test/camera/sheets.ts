import {existsSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {pathToFileURL} from 'node:url'
import {chunk, groupBy} from 'es-toolkit'
import type {Browser} from 'playwright-core'

import {buildForBrowser} from '../../scripts/build.mjs'
import {startService} from '../../simulator/service/startService'
import {openPage} from '../browser/session'
import {insetsOf, isTablet, SETTINGS} from '../phone/device'
import {toursOf} from '../tour/stops'
import {walk} from '../tour/walk'
import {fileOf, type Options} from './options'

const STOPS_A_SHEET = 8

/** Draws the same screens in the browser, and lays both side by side. */
export async function makeSheets(browser: Browser, folder: string, {stops, system}: Options) {
  const {port, service, close} = await startService({staticFolder: await buildForBrowser()})
  for (const id of service.data.vehicles.keys()) service.drives.pause(id)
  const {bottom, left, right, top} = insetsOf(system === 'ios')
  for (const {as, stops: ofPerson} of toursOf(stops)) {
    const page = await openPage(browser, `http://localhost:${port}`, {
      href: `/?tour=1&safeArea=${[top, right, bottom, left]}${isTablet() ? '&tablet=1' : ''}`,
      ...{as, os: system, size: isTablet() ? 'tablet' : 'phone'},
      appearance: SETTINGS.appearance as 'light' | 'dark',
    })
    const {begin, visit} = walk(page, service)
    await begin()
    for (const stop of ofPerson) {
      await visit(stop, () => page.screenshot({path: join(folder, `${fileOf(stop)}-browser.png`)}))
    }
    await page.context().close()
  }
  await close()

  const page = await browser.newPage({viewport: {width: 2000, height: 1200}})
  for (const [area, ofArea] of Object.entries(groupBy(stops, stop => stop.area))) {
    for (const [index, sheet] of chunk(ofArea, STOPS_A_SHEET).entries()) {
      const pairs = sheet.map(stop => {
        const pictures = [`${fileOf(stop)}.png`, `${fileOf(stop)}-browser.png`]
          .filter(file => existsSync(join(folder, file)))
          .map(file => `<img src="${file}">`)
        return `<figure>${pictures.join(' ')}<figcaption>${fileOf(stop)}</figcaption></figure>`
      })
      const file = join(folder, `sheet-${area}-${index + 1}`)
      writeFileSync(`${file}.html`, `${head}${pairs.join('')}`)
      await page.goto(pathToFileURL(`${file}.html`).href)
      await page.locator('body').screenshot({path: `${file}.png`})
      console.log(`${file}.png`)
    }
  }
  await page.close()
}

const head = `<!doctype html><meta charset="utf-8"><style>
  body {display: grid; grid-template-columns: repeat(4, max-content); gap: 12px; width: max-content; margin: 0; padding: 8px; font: 14px sans-serif; background: #d8dbe0}
  figure {margin: 0}
  img {width: 240px}
</style>`
