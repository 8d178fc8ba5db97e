import {useEffect, useRef} from 'react'

import {appState} from '@/platform/appState/appState'
import {location} from '@/platform/location/location'

import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** The user may have switched location services off while he was away: then the phone is nowhere. */
export function useCheckPhoneLocationServices() {
  const {animatedShowDeviceLocation} = useVehiclesMapViewContext()
  const last = useRef(appState.current())
  useEffect(
    () =>
      appState.onChange(state => {
        const hasReturned = last.current === 'background' && state === 'active'
        last.current = state
        if (!hasReturned) return
        location.isEnabled().then(
          isEnabled => {
            if (!isEnabled) animatedShowDeviceLocation.set(false)
          },
          // Nobody knows, so nothing changes.
          () => {},
        )
      }),
    [animatedShowDeviceLocation],
  )
}
