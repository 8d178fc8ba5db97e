import {useContext, useEffect} from 'react'

import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'

/** Names the enclosing screen after the phone's sensor. */
export function useBiometricTopBarTitle() {
  const {componentId} = useContext(HostedInstanceContext)
  const text = useBiometryName()
  useEffect(() => {
    screenHost.mergeOptions(componentId, {topBar: {title: {text}}})
  }, [componentId, text])
}
