import {useOnReturn} from '@/platform/appState/useOnReturn'
import {location} from '@/platform/location/location'

import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** The user may have switched location services off while he was away: then the phone is nowhere. */
export function useCheckPhoneLocationServices() {
  const {animatedShowDeviceLocation} = useVehiclesMapViewContext()
  useOnReturn(() => {
    location.isEnabled().then(
      isEnabled => {
        if (!isEnabled) animatedShowDeviceLocation.set(false)
      },
      // Nobody knows, so nothing changes.
      () => {},
    )
  })
}
