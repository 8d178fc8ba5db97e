import type {RootState} from '../rootReducer'
import type {AddressToFind} from './actions'
import {toCoordinateKey} from './reducer'

/** The address of exactly this coordinate, if it was looked up last for this place. */
export const selectAddress = (state: RootState, {cacheKey, ...coordinate}: AddressToFind) =>
  state.reverseGeocode.data[cacheKey]?.[toCoordinateKey(coordinate)]

export const selectIsFindingAddress = (
  state: RootState,
  {cacheKey}: Pick<AddressToFind, 'cacheKey'>,
) =>
  state.reverseGeocode.loading.some(
    ({meta}) => (meta as Partial<AddressToFind> | undefined)?.cacheKey === cacheKey,
  )
