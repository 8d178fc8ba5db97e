/*
 * Offers the web pages of map services as if they were applications: an entry holds a name and a
 * function that builds the address for the place and hands it to externalApps. Google Maps is in
 * every list, and on iOS Apple Maps comes before it.
 */
import {isIOS} from '../device/operatingSystem'
import {externalApps} from '../externalApps/externalApps'
import type {FindMapApplications, MapPlace} from './mapApplications.types'

/**
 * Latitude comes first: 52.5 and 13.4 give "52.5,13.4".
 */
const text = ({latitude, longitude}: {latitude: number; longitude: number}) =>
  `${latitude},${longitude}`

const googleMaps = ({source, ...place}: MapPlace) =>
  source
    ? `https://www.google.com/maps/dir/?api=1&origin=${text(source)}&destination=${text(place)}`
    : `https://www.google.com/maps/search/?api=1&query=${text(place)}`

const appleMaps = ({source, ...place}: MapPlace) =>
  source
    ? `https://maps.apple.com/?saddr=${text(source)}&daddr=${text(place)}`
    : `https://maps.apple.com/?ll=${text(place)}&q=${text(place)}`

/** A browser has no installed map applications, but their web pages. */
export const findMapApplications: FindMapApplications = async place => [
  ...(isIOS() ? [{name: 'Apple Maps', open: () => externalApps.openUrl(appleMaps(place))}] : []),
  {name: 'Google Maps', open: () => externalApps.openUrl(googleMaps(place))},
]
