import {PixelRatio} from 'react-native'

import type {Vehicle} from '@/state/vehicles/vehicle'

import {RESTING_AVATAR_SIZE} from './markerLayout'

/** The address of the picture in a vehicle's small marker. */
export function restingPicture(
  apiAddress: string,
  {id, imageKey = ''}: Pick<Vehicle, 'id' | 'imageKey'>,
) {
  const pixels = RESTING_AVATAR_SIZE * PixelRatio.get()
  return `${apiAddress}/vehicles/${id}/avatar/${imageKey}?width=${pixels}&height=${pixels}&shape=circle`
}
