import {createPlainAction} from '../requests/actions'

/** The update over the air that is running. */
export interface UpdateMetadata {
  label?: string
  /** Version and build number, joined by "+". */
  description?: string
}

export const SYNC = 'codePush/SYNC'
/** Asks for an update now. */
export const sync = createPlainAction(SYNC)

export const SET_METADATA = 'codePush/SET_METADATA'
export const setMetadata = createPlainAction<UpdateMetadata | null>(SET_METADATA)
