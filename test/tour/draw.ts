import {fork} from 'node:child_process'
import {mkdirSync, rmSync} from 'node:fs'
import {join} from 'node:path'
import {sortBy, uniq} from 'es-toolkit'
import {chromium} from 'playwright-core'

import {buildForBrowser, buildForPhone} from '../../scripts/build.mjs'
import {browserOptions} from '../browser/session'
import type {Picture, Task} from './drawLook'
import {chooseLooks, readOptions} from './looks'
import {layOut} from './pages'
import {chooseStops} from './stops'

const FOLDER = join(__dirname, '../../tour')

/** `tsx test/tour/draw.ts [--area AREA] [NAME…]`: draws what is named, or everything. */
async function main() {
  const options = readOptions()
  const looks = chooseLooks(options)
  const stops = chooseStops(options.names, options.area)
  let build = ''
  for (const on of uniq(looks.map(look => look.on))) {
    if (on === 'browser') build = await buildForBrowser()
    else await buildForPhone(on)
  }
  rmSync(FOLDER, {recursive: true, force: true})
  mkdirSync(FOLDER)

  const drawn = await Promise.all(looks.map(look => draw({look, options, build, folder: FOLDER})))
  const pictures = sortBy(drawn.flat(), [
    ({stop}) =>
      stops.findIndex(({name, caption}) => name === stop.name && caption === stop.caption),
  ])
  const browser = await chromium.launch(browserOptions)
  for (const theme of uniq(looks.map(look => look.theme))) {
    const ofTheme = pictures.filter(({look}) => look.theme === theme)
    await layOut(browser, FOLDER, theme, ofTheme)
  }
  await browser.close()
  report(pictures)
}

/** Has another process draw one look. */
const draw = (task: Task) =>
  new Promise<Picture[]>((resolve, reject) => {
    const pictures: Picture[] = []
    const child = fork(join(__dirname, 'drawLook.ts'), [JSON.stringify(task)])
    child.on('message', picture => pictures.push(picture as Picture))
    child.on('exit', code =>
      code === 0 ? resolve(pictures) : reject(new Error(`${task.look.on} could not be drawn.`)),
    )
  })

function report(pictures: readonly Picture[]) {
  for (const {look, stop, troubles} of pictures) {
    for (const trouble of troubles)
      console.error(`${stop.name} (${look.on}, ${look.theme}): ${trouble}`)
  }
  if (pictures.length < 20) for (const {file} of pictures) console.log(join(FOLDER, file))
  console.log(
    `${pictures.length} pictures, side by side in ${FOLDER}/light.html and light-*.png, or dark`,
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
