import {text} from '../readers'
import {createPlainAction} from '../requests/actions'
import type {Coordinate} from '../vehicles/vehicle'

export interface AddressToFind extends Coordinate {
  /** The place on the screen that shows the address. Each one keeps its own address. */
  cacheKey: string
}

export const GET_ADDRESS_FROM_COORDINATE = 'reverseGeocode/GET_ADDRESS_FROM_COORDINATE'
/** Ignored while the same place already waits for an address. */
export const getAddressFromCoordinate = createPlainAction(
  GET_ADDRESS_FROM_COORDINATE,
  ({latitude, longitude}: AddressToFind) => ({
    request: {
      url: '/geocode/reverse',
      params: {lat: latitude, lon: longitude},
      answer: text<string>,
    },
  }),
  ({latitude, longitude, cacheKey}) => ({
    latitude,
    longitude,
    cacheKey,
    requestTaskIdentifier: cacheKey,
    requestTaskStrategy: 'takeLeading' as const,
  }),
)
