import {useEffect, useMemo} from 'react'

import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'
import {useTheme} from '@/themes/useTheme'

import type {ScreenOptions} from '../host/host.types'
import {screenHost} from '../host/screenHost'

/** Options for the layout of a screen that has a search field in its top bar. */
export function useSearchBarTopBarOptions(placeholder: string): ScreenOptions {
  const theme = useTheme()
  return useMemo(
    () => ({
      topBar: {
        searchBar: {
          visible: true,
          hideTopBarOnFocus: true,
          backgroundColor: theme['background/modal'],
          placeholder,
          tintColor: theme['text/body'],
        },
        title: {color: theme['text/body']},
        background: {color: theme['header/search']},
        backButton: {color: theme['text/body'], title: 'Back', showTitle: false},
        leftButtonColor: theme['text/body'],
        rightButtonColor: theme['text/body'],
      },
    }),
    [theme, placeholder],
  )
}

/** Gives the calling screen a search field in its top bar. */
export function useSearchBarTopBar(placeholder: string) {
  const componentId = useGlobalNavigationPropsComponentId()
  const options = useSearchBarTopBarOptions(placeholder)
  useEffect(() => {
    if (componentId === undefined) return
    // A phone takes over a new placeholder or colour only when the field appears anew.
    screenHost.mergeOptions(componentId, {topBar: {searchBar: {visible: false}}})
    screenHost.mergeOptions(componentId, options)
  }, [componentId, options])
}
