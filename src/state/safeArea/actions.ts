import type {Insets} from '@/platform/safeArea/safeArea.types'

import {createPlainAction} from '../requests/actions'

export const SET_INSETS = 'safeArea/SET_INSETS'
export const setInsets = createPlainAction<Insets>(SET_INSETS)

export const SET_NOTE_HEIGHT = 'safeArea/SET_NOTE_HEIGHT'
export const setNoteHeight = createPlainAction<number>(SET_NOTE_HEIGHT)
