import {createPlainAction} from '../requests/actions'

export interface ScreenView {
  screen_name: string
  screen_class: string
}

export const LOG_SCREEN_VIEW = 'firebaseAnalytics/LOG_SCREEN_VIEW'
export const logScreenView = createPlainAction(
  LOG_SCREEN_VIEW,
  ({screen_name, screen_class}: ScreenView) => ({screen_name, screen_class}),
)
