import {writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {pathToFileURL} from 'node:url'
import {chunk, groupBy} from 'es-toolkit'
import type {Browser} from 'playwright-core'

import type {Picture} from './drawLook'
import {isTablet} from './looks'

const STOPS_A_SHEET = 6

/** Makes the page of a theme, and of its parts the contact sheets. */
export async function layOut(
  browser: Browser,
  folder: string,
  theme: string,
  pictures: readonly Picture[],
) {
  const stops = Object.values(groupBy(pictures, ({stop}) => `${stop.name} ${stop.caption}`))
  const sheets = chunk(stops, STOPS_A_SHEET).map(
    sheet => `<section>${sheet.map(describeStop).join('')}</section>`,
  )
  const file = join(folder, `${theme}.html`)
  writeFileSync(file, `${head}<body class="${theme}">${sheets.join('')}`)

  const page = await browser.newPage({viewport: {width: 1920, height: 1080}})
  await page.goto(pathToFileURL(file).href)
  for (const [index, section] of (await page.locator('section').all()).entries()) {
    await section.screenshot({path: join(folder, `${theme}-${index + 1}.png`)})
  }
  await page.close()
}

function describeStop(pictures: readonly Picture[]) {
  const [{stop}] = pictures as [Picture]
  const images = pictures.map(({file, look}) => {
    const kind = isTablet(look) ? 'tablet' : 'phone'
    return `<a class="${kind}" href="${file}" title="${look.on}"><img src="${file}"></a>`
  })
  const troubles = [...new Set(pictures.flatMap(picture => picture.troubles))]
  const name = `<h2>${stop.name}</h2><p>${escape(stop.caption ?? stop.area)}</p>`
  return `<article>${images.join('')}<div>${name}<pre>${escape(troubles.join('\n'))}</pre></div></article>`
}

const escape = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

const head = `<!doctype html><meta charset="utf-8"><title>Tour</title><style>
  body {margin: 0; font: 14px sans-serif; background: #d8dbe0; color: #111}
  .dark {background: #3a3d42; color: #eee}
  section {display: grid; grid-template-columns: repeat(2, 1fr); gap: 16px; padding: 8px}
  article {display: grid; grid-template: auto 1fr / repeat(3, 200px) 1fr; gap: 8px; min-width: 0}
  .phone {grid-row: span 2}
  img {width: 100%; display: block}
  h2 {margin: 0; font-size: 16px; overflow-wrap: anywhere}
  p {margin: 4px 0}
  pre {margin: 0; color: #e0402f; white-space: pre-wrap; overflow-wrap: anywhere}
</style>`
