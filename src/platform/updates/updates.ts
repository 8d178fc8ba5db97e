import {reloadAppAsync} from 'expo'
import * as ExpoUpdates from 'expo-updates'

import {appState} from '../appState/appState'
import {now} from '../clock/clock'
import {openings} from '../openings/openings'
import type {Update, Updates} from './updates.types'

function describe(manifest: typeof ExpoUpdates.manifest): Update {
  const metadata: {description?: unknown} = 'metadata' in manifest ? (manifest.metadata ?? {}) : {}
  return {
    description: typeof metadata.description === 'string' ? metadata.description : '',
    label: manifest.id ?? '',
  }
}

let isAtStake = () => false
let stopWaiting = () => {}

/** The system suspends the application in the background, so the time away is measured on return. iOS also
 * reports "active" after a system dialog or a look at the phone's settings, when the user was never away. */
function applyOnReturn(timeAway: number) {
  stopWaiting()
  let leftAt = appState.current() === 'background' ? now() : null
  stopWaiting = appState.onChange(state => {
    if (state === 'background') leftAt = now()
    if (state !== 'active') return
    if (leftAt !== null && now() - leftAt >= timeAway && !isAtStake()) void restart(leftAt)
    leftAt = null
  })
}

/** The user may have come back by a link or a notification, which is still to be followed. */
async function restart(leftAt?: number) {
  await openings.keepForRestart(leftAt)
  // The update service starts a downloaded update, but only where it is enabled.
  await (ExpoUpdates.isEnabled ? ExpoUpdates.reloadAsync() : reloadAppAsync())
}

export const updates: Updates = {
  async readRunning() {
    if (!ExpoUpdates.isEnabled || ExpoUpdates.isEmbeddedLaunch) return null
    return describe(ExpoUpdates.manifest)
  },
  async check() {
    if (!ExpoUpdates.isEnabled) return null
    const {manifest} = await ExpoUpdates.checkForUpdateAsync()
    return manifest ? describe(manifest) : null
  },
  async install({whenAwayFor}) {
    if (!ExpoUpdates.isEnabled) return
    const {isAvailable} = await ExpoUpdates.checkForUpdateAsync()
    if (!isAvailable) return
    await ExpoUpdates.fetchUpdateAsync()
    if (whenAwayFor !== undefined) applyOnReturn(whenAwayFor)
  },
  waitWhile(isSomethingAtStake) {
    isAtStake = isSomethingAtStake
  },
  restart: () => restart(),
}
