import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {Logger} from '@/platform/logger/Logger'

import {logScreenView, type ScreenView} from './actions'

/** Returns a function that reports a screen view. Its argument overrides the defaults. */
export function useLogScreenViewCallback(defaults: Partial<ScreenView> = {}) {
  const dispatch = useDispatch()
  const {screen_name: defaultName, screen_class: defaultClass} = defaults
  return useCallback(
    ({screen_name = defaultName, screen_class = defaultClass}: Partial<ScreenView> = {}) => {
      if (screen_name && screen_class) dispatch(logScreenView({screen_name, screen_class}))
      else Logger.error(new Error('screen_name and screen_class must be provided.'))
    },
    [dispatch, defaultName, defaultClass],
  )
}
