/*
 * Answers questions about the phone's position and compass through expo-location, reduced to the
 * shapes in location.types. A single question awaits one call and converts its answer with
 * toPermission or toPosition. The two watches share one helper, which turns expo's promise of a
 * subscription into a stop function that the caller gets at once.
 */
import * as ExpoLocation from 'expo-location'

import {Logger} from '../logger/Logger'
import type {Location, LocationPermission, PhonePosition} from './location.types'

/**
 * Full precision on either platform is enough: ios.accuracy 'full' or android.accuracy 'fine'
 * gives 'fine'. When neither detail is present, the answer is 'coarse'.
 */
const toPermission = ({
  status,
  ios,
  android,
}: ExpoLocation.LocationPermissionResponse): LocationPermission => ({
  status,
  accuracy: ios?.accuracy === 'full' || android?.accuracy === 'fine' ? 'fine' : 'coarse',
})

const toPosition = ({
  coords: {latitude, longitude, accuracy},
}: ExpoLocation.LocationObject): PhonePosition => ({latitude, longitude, accuracy})

/** The system starts a watch with a delay: one that was stopped before it started must not go on. */
function watch(start: () => Promise<ExpoLocation.LocationSubscription>): () => void {
  const watching = start()
  watching.catch(Logger.error)
  // A failed start was logged above. The empty handler below keeps the same failure from becoming
  // an unhandled rejection when the caller stops.
  return () => {
    watching.then(
      subscription => subscription.remove(),
      () => {},
    )
  }
}

export const location: Location = {
  isEnabled: () => ExpoLocation.hasServicesEnabledAsync(),
  readPermission: async () => toPermission(await ExpoLocation.getForegroundPermissionsAsync()),
  requestPermission: async () =>
    toPermission(await ExpoLocation.requestForegroundPermissionsAsync()),
  async readLastKnownPosition() {
    const position = await ExpoLocation.getLastKnownPositionAsync()
    // Null when the phone remembers no position: toPosition would throw on taking it apart.
    return position && toPosition(position)
  },
  readPosition: async () => toPosition(await ExpoLocation.getCurrentPositionAsync()),
  watchPosition: listener =>
    watch(() =>
      ExpoLocation.watchPositionAsync(
        {
          accuracy: ExpoLocation.Accuracy.BestForNavigation,
          distanceInterval: 1,
          timeInterval: 250,
          // Android would ask at each start to switch location on, and follow nothing once the user has refused.
          mayShowUserSettingsDialog: false,
        },
        position => listener(toPosition(position)),
      ),
    ),
  // A negative heading, such as -1, becomes null, while 0 is north and passes through.
  watchHeading: listener =>
    watch(() =>
      ExpoLocation.watchHeadingAsync(({trueHeading}) =>
        listener(trueHeading < 0 ? null : trueHeading),
      ),
    ),
}
