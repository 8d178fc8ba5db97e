import {partition, range} from 'es-toolkit'

import type {Action} from '@/state/requests/actions'

import type {ListedStop} from '../tour/stops'
import {
  close,
  complaints,
  control,
  fetchAgain,
  open,
  readControl,
  stops,
  textsIn,
} from './openedScreens'

/** With it, every screen does without each field in each of the ways, a dozen at a time. Otherwise without a third of
 * them at a time, and the next screen in another way. */
const IS_THOROUGH = Boolean(process.env.EACH_FIELD)

/** What the service always sends, because the application finds records by it. */
const ALWAYS_THERE = /(\b(_?id|key|vehicleId|imei|token)|useraccounts vehicles)$/

const KINDS = ['nothing', 'null', 'empty'] as const

interface Gaps {
  as: (typeof KINDS)[number]
  fields: readonly string[]
}

const setGaps = (gaps: Gaps) => control('gaps', gaps)

/** What the service has sent since the last call. */
const listFields = async () => {
  const fields = await readControl<string[]>('gaps')
  return fields.filter(field => !ALWAYS_THERE.test(field))
}

const NONSENSE = /.{0,30}\b(NaN|undefined|null|Invalid DateTime|\[object Object\])\b/

function readPage() {
  const elements = document.querySelectorAll('[aria-label], input, textarea')
  const words = [...elements].map(element =>
    'value' in element ? element.value : element.getAttribute('aria-label'),
  )
  return [...textsIn(document.body), ...words].join('\n')
}

/** Fetches again what an open screen shows, and returns what is wrong with it then. */
async function look(asked: readonly Action[], gaps: Gaps) {
  complaints.length = 0
  await setGaps(gaps)
  await fetchAgain(asked)
  const [nonsense] = NONSENSE.exec(readPage()) ?? []
  return nonsense ?? complaints[0]
}

/** Returns which of the fields is to blame. */
async function narrow(stop: ListedStop, {as, fields}: Gaps): Promise<string> {
  if (fields.length < 2) return fields.join()
  const middle = Math.ceil(fields.length / 2)
  for (const half of [fields.slice(0, middle), fields.slice(middle)]) {
    await close(stop)
    await setGaps({as, fields: []})
    const asked = await open(stop)
    if (await look(asked, {as, fields: half})) return narrow(stop, {as, fields: half})
  }
  return fields.join()
}

function* choose(fields: readonly string[], turn: number): Generator<Gaps> {
  // Taken together, a record that is gone would hide what its members do.
  const isRecord = (field: string) =>
    fields.some(other => other.startsWith(`${field}.`) || other.startsWith(`${field}[]`))
  for (const alike of partition(fields, isRecord)) {
    const count = IS_THOROUGH ? Math.ceil(alike.length / 12) : KINDS.length
    for (const [index, as] of KINDS.entries()) {
      for (const part of IS_THOROUGH ? range(count) : [index]) {
        yield {as, fields: alike.filter((_, at) => (at + turn) % count === part)}
      }
    }
  }
}

const middle = Math.ceil(stops.length / 2)
/** They take most of the time of all tests, so each half has a file of its own. */
const halves = {first: stops.slice(0, middle), second: stops.slice(middle)}

export const testGaps = (half: keyof typeof halves) =>
  test(
    `whatever the service leaves out, no screen of the ${half} half breaks or tells nonsense`,
    async () => {
      const troubles: string[] = []
      for (const [turn, stop] of halves[half].entries()) {
        await listFields()
        let asked = await open(stop)
        for (const gaps of choose(await listFields(), turn)) {
          const trouble = await look(asked, gaps)
          if (!trouble) continue
          troubles.push(`${stop.name}, ${await narrow(stop, gaps)} as ${gaps.as}: ${trouble}`)
          await close(stop)
          await setGaps({...gaps, fields: []})
          asked = await open(stop)
        }
        await setGaps({as: 'nothing', fields: []})
        await close(stop)
      }
      expect(troubles).toEqual([])
    },
    IS_THOROUGH ? 7_200_000 : 600_000,
  )
