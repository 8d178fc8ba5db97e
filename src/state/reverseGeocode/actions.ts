import {createPlainAction} from '../requests/actions'
import type {Coordinate} from '../vehicles/vehicle'

export interface AddressToFind extends Coordinate {
  /** Names the place on screen that shows the address. Each place keeps one address and waits for no other
   * place's. */
  cacheKey: string
}

export const GET_ADDRESS_FROM_COORDINATE = 'reverseGeocode/GET_ADDRESS_FROM_COORDINATE'
/** Refused while the place still waits for an address. */
export const getAddressFromCoordinate = createPlainAction(
  GET_ADDRESS_FROM_COORDINATE,
  ({latitude, longitude}: AddressToFind) => ({
    request: {
      url: '/geocode/reverse',
      params: {lat: latitude, lon: longitude},
      readsText: true,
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
