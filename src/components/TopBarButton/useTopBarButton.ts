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
  /** That of the bar, unless it is given. */
  color?: string
}

/** Puts the button that saves or confirms into the top bar of the enclosing screen, on the right. While
 * what it started is under way, a spinner takes its place. */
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
