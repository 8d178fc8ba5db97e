import {once, withTimeout} from 'es-toolkit'

import {now} from '../clock/clock'
import {nullIfItFails} from '../logger/nullIfItFails'
import {storage} from '../storage/storage'

const KEY = 'openings'

/** In milliseconds. Neither the start nor a restart waits longer for the storage. */
const STORAGE_TIME = 1_000

const inTime = <Answer>(ask: () => Promise<Answer>) =>
  nullIfItFails(() => withTimeout(ask, STORAGE_TIME))

/** What the application has been opened with since it started, and when. */
const heard = new Map<string, number>()

/** Holds for one start only: a link that the user presses anew, when the application no longer runs, is new. */
const takeOld = once(async () => {
  const stored = await inTime(() => storage.read(KEY))
  if (!stored) return []
  await inTime(() => storage.remove(KEY))
  return stored.split('\n')
})

/** Links and notifications that have opened the application. After a restart phones report them once more, as if the
 * user had just pressed them. */
export const openings = {
  /** Notes that the phone reports it, and answers whether the application was already opened with it before it
   * restarted. */
  async isOld(opening: string): Promise<boolean> {
    if (!heard.has(opening)) heard.set(opening, now())
    return (await takeOld()).includes(opening)
  },
  /** To be called before a restart. What has been pressed since the given time still leads somewhere after it. */
  async keepForRestart(until = now()): Promise<void> {
    const heardBefore = [...heard].flatMap(([opening, time]) => (time <= until ? [opening] : []))
    const old = [...(await takeOld()), ...heardBefore]
    await inTime(() => storage.write(KEY, old.join('\n')))
  },
}
