import {useEffect, useMemo} from 'react'

import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'
import {useTheme} from '@/themes/useTheme'

import type {ScreenOptions} from '../host/host.types'
import {screenHost} from '../host/screenHost'

/** For the layout of a screen whose content shows through its top bar. */
export function useTransparentTopBarOptions(): ScreenOptions {
  const theme = useTheme()
  return useMemo(
    () => ({
      topBar: {
        title: {color: theme['text/body']},
        subtitle: {color: theme['text/body']},
        backButton: {color: theme['icon/alerts'], visible: false},
        leftButtonColor: theme['icon/alerts'],
        rightButtonColor: theme['icon/alerts'],
        background: {color: 'transparent'},
      },
    }),
    [theme],
  )
}

/** Makes the top bar of the calling screen transparent. */
export function useTransparentTopBarEffect() {
  const componentId = useGlobalNavigationPropsComponentId()
  const options = useTransparentTopBarOptions()
  useEffect(() => {
    if (componentId !== undefined) screenHost.mergeOptions(componentId, options)
  }, [componentId, options])
}
