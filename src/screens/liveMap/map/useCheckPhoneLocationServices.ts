import {useOnReturn} from '@/platform/appState/useOnReturn'
import {location} from '@/platform/location/location'

import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** The user may have switched off location services meanwhile, and the phone's position is unknown then. */
export function useCheckPhoneLocationServices() {
  const {animatedShowDeviceLocation} = useVehiclesMapViewContext()
  useOnReturn(() => {
    location.isEnabled().then(
      isEnabled => {
        if (!isEnabled) animatedShowDeviceLocation.set(false)
      },
      // Without an answer, nothing changes.
      () => {},
    )
  })
}
