import {delay} from 'es-toolkit'

import {Logger} from '@/platform/logger/Logger'
import {storage} from '@/platform/storage/storage'

const KEY = 'failedStarts'
/** What breaks a start does so by then. */
const START_TIME = 10_000

const READING_TIME = 1_000

/** Those in a row before this one. */
let earlier = 0
let isStarting = false
let hasFailed = false

/** How many starts in a row have failed: what is stored may be the reason. */
export const readFailedStarts = () =>
  Promise.race([
    storage.read(KEY).then(
      text => Number(text) || 0,
      () => 0,
    ),
    delay(READING_TIME).then(() => 0),
  ])

export function beginStart(failedStarts: number) {
  earlier = failedStarts
  isStarting = true
  hasFailed = false
  setTimeout(() => {
    isStarting = false
    if (earlier > 0 && !hasFailed) storage.remove(KEY).catch(Logger.error)
  }, START_TIME)
}

/** Tells that the application has to start again. */
export function reportFailure() {
  if (!isStarting || hasFailed) return
  hasFailed = true
  storage.write(KEY, String(earlier + 1)).catch(Logger.error)
}
