import {useContext, useLayoutEffect} from 'react'

import type {TopBarButton} from '@/navigation/host/host.types'
import {HostedInstanceContext, useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {fonts} from '@/themes/fontFamilies'

type TopBarButtonState = 'enabled' | 'disabled' | 'busy' | 'absent'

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
 * while it is busy. */
export function useTopBarButton({
  color,
  fontFamily = fonts.helveticaNowBold,
  id,
  onPress,
  state,
  text,
}: TopBarButtonOptions) {
  const {componentId} = useContext(HostedInstanceContext)
  useTopBarButtonPress(id, onPress)
  useLayoutEffect(() => {
    const button: TopBarButton =
      state === 'busy'
        ? {id, component: {name: 'ActivityIndicator'}}
        : {id, text, fontFamily, color, enabled: state === 'enabled'}
    const rightButtons = state === 'absent' ? [] : [button]
    screenHost.mergeOptions(componentId, {topBar: {rightButtons}})
  }, [color, componentId, fontFamily, id, state, text])
}
