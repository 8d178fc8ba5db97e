import {delay} from 'es-toolkit'

import {Logger} from '@/platform/logger/Logger'
import {storage} from '@/platform/storage/storage'

const KEY = 'failedStarts'
/** In milliseconds: errors caused by stored data appear within this time. */
const START_TIME = 10_000

const READING_TIME = 1_000

/** The number of failed starts in a row before this one. */
let earlier = 0
let isStarting = false
let hasFailed = false

/** The number of failed starts in a row. Stored data may be their cause. */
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

/** Records that the application has to restart. */
export function reportFailure(failure: unknown) {
  if (!isStarting || hasFailed || isForWantOfNetwork(failure)) return
  hasFailed = true
  storage.write(KEY, String(earlier + 1)).catch(Logger.error)
}

/** A page fetches much of its code only when it is needed. */
const isForWantOfNetwork = (failure: unknown) =>
  failure instanceof Error && failure.name === 'AsyncRequireError'
