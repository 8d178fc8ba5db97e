import type {Update} from '@/platform/updates/updates.types'

import {createPlainAction} from '../requests/actions'

export const SYNC = 'codePush/SYNC'
/** Checks for an update now. */
export const sync = createPlainAction(SYNC)

export const SET_METADATA = 'codePush/SET_METADATA'
export const setMetadata = createPlainAction<Update | null>(SET_METADATA)
