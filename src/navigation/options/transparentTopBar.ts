import {useEffect, useMemo} from 'react'

import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'
import {useTheme} from '@/themes/useTheme'

import type {ScreenOptions} from '../host/host.types'
import {screenHost} from '../host/screenHost'

interface TransparentTopBar {
  /** False by default: most of these screens have a button of their own that leads away. */
  canGoBack?: boolean
}

/** Options for the layout of a screen whose content shows through its top bar. */
export function useTransparentTopBarOptions({
  canGoBack = false,
}: TransparentTopBar = {}): ScreenOptions {
  const theme = useTheme()
  return useMemo(
    () => ({
      topBar: {
        title: {color: theme['text/body']},
        subtitle: {color: theme['text/body']},
        backButton: {color: theme['icon/alerts'], visible: canGoBack},
        leftButtonColor: theme['icon/alerts'],
        rightButtonColor: theme['icon/alerts'],
        background: {color: 'transparent'},
      },
    }),
    [theme, canGoBack],
  )
}

/** Makes the top bar of the calling screen transparent. */
export function useTransparentTopBarEffect(bar?: TransparentTopBar) {
  const componentId = useGlobalNavigationPropsComponentId()
  const options = useTransparentTopBarOptions(bar)
  useEffect(() => {
    if (componentId !== undefined) screenHost.mergeOptions(componentId, options)
  }, [componentId, options])
}
