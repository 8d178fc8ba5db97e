import {join} from 'node:path'
import {parseArgs} from 'node:util'

import {buildForPhones} from '../../scripts/build.mjs'
import {SETTINGS, WINDOW} from '../phone/device'
import type {System} from '../phone/Phone'
import {chooseStops, type ListedStop} from '../tour/stops'

/** Reads the command line, sets the phone up, and builds the application if it has changed. */
export async function readOptions() {
  const {values, positionals} = parseArgs({
    allowPositionals: true,
    options: {
      press: {type: 'string', multiple: true, default: []},
      text: {type: 'string', default: '1'},
      theme: {type: 'string', default: 'light'},
      size: {type: 'string', default: '390x844'},
      keyboard: {type: 'boolean', default: false},
      fail: {type: 'boolean', default: false},
      empty: {type: 'string', multiple: true, default: []},
      out: {type: 'string', default: join(__dirname, '../../phones')},
    },
  })
  const [system, ...names] = positionals
  if (system !== 'ios' && system !== 'android') throw new Error('Which phone: ios or android?')
  const [width, height] = values.size.split('x').map(Number)
  Object.assign(WINDOW, {width, height, fontScale: Number(values.text)})
  SETTINGS.appearance = values.theme
  const stops = chooseStops(names, [])
  await buildForPhones()
  return {...values, system: system as System, stops, isWholeTour: names.length === 0}
}
export type Options = Awaited<ReturnType<typeof readOptions>>

export const fileOf = ({name, caption}: ListedStop) =>
  [name, caption].filter(Boolean).join('-').replaceAll(/\W+/g, '-')
