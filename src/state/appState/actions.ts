import type {ApplicationState} from '@/platform/appState/appState.types'

import {createPlainAction} from '../requests/actions'

export const CHANGE = 'appState/change'
/** The application came to the front or left it. */
export const change = createPlainAction<ApplicationState>(CHANGE)
