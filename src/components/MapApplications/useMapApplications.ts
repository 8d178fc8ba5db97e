import {useEffect, useState} from 'react'

import {Logger} from '@/platform/logger/Logger'
import {findMapApplications} from '@/platform/mapApplications/mapApplications'
import type {MapApplication, MapPlace} from '@/platform/mapApplications/mapApplications.types'

/** The installed map applications; empty until the phone has answered. */
export function useMapApplications({latitude, longitude, source}: MapPlace) {
  const [applications, setApplications] = useState<readonly MapApplication[]>([])
  const sourceLatitude = source?.latitude
  const sourceLongitude = source?.longitude
  useEffect(() => {
    // An answer for an earlier place would open the wrong one.
    let isCurrent = true
    const hasSource = sourceLatitude !== undefined && sourceLongitude !== undefined
    findMapApplications({
      latitude,
      longitude,
      source: hasSource ? {latitude: sourceLatitude, longitude: sourceLongitude} : undefined,
    }).then(found => {
      if (isCurrent) setApplications(found)
    }, Logger.error)
    return () => {
      isCurrent = false
    }
  }, [latitude, longitude, sourceLatitude, sourceLongitude])
  return applications
}
