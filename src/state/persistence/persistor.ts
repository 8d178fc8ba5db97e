import {delay, isPlainObject, partition, pick, throttle} from 'es-toolkit'
import {shallowEqual} from 'react-redux'

import {appState} from '@/platform/appState/appState'
import {Logger} from '@/platform/logger/Logger'
import {storage} from '@/platform/storage/storage'

import {selectAuthorizationToken} from '../authorization/selectors'
import {readMembers} from '../readers'
import {confirmedSlice} from '../requests/pendingChanges'
import type {AppStore} from '../store'
import {beginStart, readFailedStarts} from './failedStarts'
import {FIRST_VERSION, migrate, type StoredSlice} from './migrate'
import {type PersistOptions, persistedSlices} from './persistedSlices'
import {restore} from './restoring'

/** In milliseconds. Slices are written as a whole, and those with live data change all the time. */
const WRITE_INTERVAL = {calm: 1_000, live: 60_000}

/** In milliseconds. Then the start continues without the entries that were not read. They stay for the next
 * start. */
const READING_TIME = 3_000

let persistor: {persist: () => void} | undefined

/** Returns the application's only persistor. It reads nothing before `persist` is called. */
export function getPersistor(store: AppStore, onRestored: () => void) {
  persistor ??= createPersistor(store, onRestored)
  return persistor
}

export function createPersistor(store: AppStore, onRestored: () => void) {
  const entries = Object.entries<PersistOptions>(persistedSlices)
  /** The fields that were last written for each slice. */
  const written = new Map<string, object>()
  /** Entries that are still being read. They must not be overwritten yet. */
  const awaited = new Set(entries.map(([key]) => key))
  let hasFailedToWrite = false

  async function restoreAll() {
    const restored = new Map<string, object>()
    const outdated = new Set<string>()
    const failedStarts = readFailedStarts()
    const readings = entries.map(async ([key, options]) => {
      const {version = FIRST_VERSION, migrations} = options
      try {
        const stored = parse(await storage.read(key))
        const isTrusted = isTrustedAfter(await failedStarts, key, options)
        const fields = isTrusted ? await migrate(stored, version, migrations) : null
        if (fields) restored.set(key, readFields(fields, options))
        if (fields !== (stored?.fields ?? null)) outdated.add(key)
      } catch (failure) {
        Logger.error(failure)
      }
      awaited.delete(key)
    })
    await Promise.race([Promise.all(readings), delay(READING_TIME)])
    store.dispatch(restore(Object.fromEntries(restored)))
    for (const [key, options] of entries) {
      if (!outdated.has(key)) written.set(key, readKeptFields(key, options))
    }
    beginStart(await failedStarts)
    keepWriting()
    onRestored()
  }

  function keepWriting() {
    const [live, calm] = partition(entries, ([, {isLive}]) => isLive === true)
    // After a sign-out, live data is also removed at once, not only after its longer interval.
    const isSignedIn = () => selectAuthorizationToken(store.getState()) !== null
    const writeCalm = throttle(() => write(isSignedIn() ? calm : entries), WRITE_INTERVAL.calm)
    const writeLive = throttle(() => write(live), WRITE_INTERVAL.live)
    const writeAll = () => write(entries)
    let wasSignedIn = isSignedIn()
    store.subscribe(() => {
      const isOtherSession = wasSignedIn !== isSignedIn()
      wasSignedIn = isSignedIn()
      // The next user may sign in before the interval has passed, in another tab too, which learns from what is
      // written who is there. In the background, the system may end the application at any time.
      if (isOtherSession || appState.current() !== 'active') return writeAll()
      writeCalm()
      writeLive()
    })
    appState.onChange(writeAll)
    writeAll()
  }

  function write(slices: typeof entries) {
    for (const [key, options] of slices) {
      if (awaited.has(key)) continue
      const fields = readKeptFields(key, options)
      if (shallowEqual(fields, written.get(key))) continue
      written.set(key, fields)
      const {version = FIRST_VERSION} = options
      storage.write(key, JSON.stringify({version, fields})).catch(failure => {
        // The next write tries again.
        written.delete(key)
        if (!hasFailedToWrite) Logger.error(failure)
        hasFailedToWrite = true
      })
    }
  }

  function readKeptFields(key: string, options: PersistOptions) {
    const slices: Readonly<Record<string, object>> = store.getState()
    return pickKept(confirmedSlice(slices[key] ?? {}), options)
  }

  let hasBegun = false
  return {
    persist() {
      if (!hasBegun) void restoreAll()
      hasBegun = true
    },
  }
}

/** The session is never dropped: it does not cause failures, and losing it would sign the user out. */
const isTrustedAfter = (failedStarts: number, key: string, {canBeFetchedAgain}: PersistOptions) =>
  key === 'authorization' || failedStarts === 0 || (failedStarts === 1 && !canBeFetchedAgain)

const pickKept = (slice: object, {fields}: PersistOptions) =>
  pick<Record<string, unknown>, string>({...slice}, Object.keys(fields))

const readFields = (stored: object, options: PersistOptions) =>
  readMembers(pickKept(stored, options), options.fields) ?? {}

function parse(text: string | null): StoredSlice | null {
  if (text === null) return null
  const {version = FIRST_VERSION, fields}: Partial<StoredSlice> = JSON.parse(text)
  if (!isPlainObject(fields)) throw new Error('A stored slice has no fields')
  return {version, fields}
}
