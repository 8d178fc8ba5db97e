/*
 * Asks react-native-map-link for the applications that can open a place, and passes on just their
 * names and a way to open them.
 */
import {getApps} from 'react-native-map-link'

import type {FindMapApplications} from './mapApplications.types'

export const findMapApplications: FindMapApplications = async ({latitude, longitude, source}) => {
  const applications = await getApps({
    latitude,
    longitude,
    sourceLatitude: source?.latitude,
    sourceLongitude: source?.longitude,
  })
  return applications.map(({name, open}) => ({
    name,
    // Waits for the library but drops its result, as the type promises void.
    async open() {
      await open()
    },
  }))
}
