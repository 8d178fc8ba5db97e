import {delay} from 'es-toolkit'

import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {
  checkOperatingSystemAndAppLocationServicesState,
  getDeviceCoordinates,
} from '@/platform/location/locationServices'

import {useMapCamera} from '../map/VehiclesMapViewContext'
import {DEFAULT_MAX_ZOOM, DEVICE_LOCATION_MAX_ZOOM} from './cameraSettings'

// In milliseconds.
/** Maps take a while to apply a new zoom limit. */
const LIMIT_DELAY = 150
/** By then the camera has stopped. */
const CAMERA_DURATION = 600

async function findPhone() {
  // This has explained the problem to the user. A position that the phone still knows is good enough.
  await checkOperatingSystemAndAppLocationServicesState()
  return getDeviceCoordinates()
}

/** Returns the function that shows the phone together with the vehicle. It rejects if the phone's position is unknown,
 * and does nothing if the user turns to something else meanwhile. */
export function useShowPhone() {
  const {getAnimatedStackRef} = useBottomSheetStack()
  const {
    animatedActiveMarkerCoordinateLatitude,
    animatedActiveMarkerCoordinateLongitude,
    animatedCamera,
    animatedIsPhoneAwaited,
    animatedMaxZoomLevel,
    animatedShowDeviceLocation,
    report,
    wish,
  } = useMapCamera()
  return async () => {
    const isWanted = wish()
    const sheets = getAnimatedStackRef().current
    const {target: before} = animatedCamera.get()
    animatedIsPhoneAwaited.set(true)
    const {latitude, longitude} = await findPhone().finally(() => {
      if (isWanted()) animatedIsPhoneAwaited.set(false)
    })
    // This may take long, and the user may have selected a trip or another vehicle meanwhile.
    const {target} = animatedCamera.get()
    const followsAnother = target !== null && target !== before
    if (!isWanted() || followsAnother || getAnimatedStackRef().current !== sheets) return

    animatedMaxZoomLevel.set(DEVICE_LOCATION_MAX_ZOOM)
    animatedShowDeviceLocation.set(true)
    // Only now, because the buttons hide the phone's position while the map follows something.
    report({name: 'placeWanted', hasHint: true})
    await delay(LIMIT_DELAY)
    if (isWanted()) {
      const vehicle = {
        latitude: animatedActiveMarkerCoordinateLatitude.get(),
        longitude: animatedActiveMarkerCoordinateLongitude.get(),
      }
      report({name: 'phoneShown', places: [{latitude, longitude}, vehicle]})
    }
    await delay(CAMERA_DURATION)
    animatedMaxZoomLevel.set(DEFAULT_MAX_ZOOM)
  }
}
