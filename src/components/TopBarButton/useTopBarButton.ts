import {useLayoutEffect} from 'react'

import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import type {TopBarButton} from '@/navigation/host/host.types'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {useSaving} from '@/navigation/host/unsavedChanges'
import {fonts} from '@/themes/fontFamilies'

/** While it is `busy` with what the user has entered, the screen is locked: later changes would be lost. */
type TopBarButtonState = 'enabled' | 'disabled' | 'busy' | 'loading' | 'absent'

interface TopBarButtonOptions {
  id: string
  text: string
  state: TopBarButtonState
  onPress: () => void
  fontFamily?: string
  /** The colour of the top bar's buttons by default. */
  color?: string
}

/** Adds a button to the right of the enclosing screen's top bar, which saves or confirms. A spinner replaces it
 * while it is busy or loading. */
export function useTopBarButton({
  color,
  fontFamily = fonts.helveticaNowBold,
  id,
  onPress,
  state,
  text,
}: TopBarButtonOptions) {
  const componentId = useHostComponentId()
  useTopBarButtonPress(id, onPress)
  useLayoutEffect(() => {
    const button: TopBarButton =
      state === 'busy' || state === 'loading'
        ? {id, component: {name: 'ActivityIndicator'}}
        : {id, text, fontFamily, color, enabled: state === 'enabled'}
    const rightButtons = state === 'absent' ? [] : [button]
    screenHost.mergeOptions(componentId, {
      topBar: {rightButtons},
      isContentLocked: state === 'busy',
    })
  }, [color, componentId, fontFamily, id, state, text])
  useSaving(state === 'busy')
}
