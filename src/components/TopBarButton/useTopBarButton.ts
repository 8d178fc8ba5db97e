import {useContext, useLayoutEffect} from 'react'

import type {TopBarButton} from '@/navigation/host/host.types'
import {HostedInstanceContext, useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {fonts} from '@/themes/fontFamilies'

export type TopBarButtonState = 'enabled' | 'disabled' | 'busy'

interface TopBarButtonOptions {
  id: string
  text: string
  state: TopBarButtonState
  onPress: () => void
  fontFamily?: string
}

/** Puts the button that saves or confirms into the top bar of the enclosing screen, on the right. While
 * what it started is under way, a spinner takes its place. */
export function useTopBarButton({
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
        : {id, text, fontFamily, enabled: state === 'enabled'}
    screenHost.mergeOptions(componentId, {topBar: {rightButtons: [button]}})
  }, [componentId, fontFamily, id, state, text])
}
