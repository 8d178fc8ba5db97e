import {PixelRatio} from 'react-native'

import type {Vehicle} from '@/state/vehicles/vehicle'

import {RESTING_AVATAR_SIZE} from './markerLayout'

/** Where the picture of a vehicle's small marker is. */
export function restingPicture(
  apiAddress: string,
  {id, imageKey = ''}: Pick<Vehicle, 'id' | 'imageKey'>,
) {
  const pixels = RESTING_AVATAR_SIZE * PixelRatio.get()
  return `${apiAddress}/vehicles/${id}/avatar/${imageKey}?width=${pixels}&height=${pixels}&shape=circle`
}
