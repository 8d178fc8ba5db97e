import {meanBy} from 'es-toolkit'

import type {Coordinate} from './map.types'

export const middleOf = (places: readonly Coordinate[]): Coordinate => ({
  latitude: meanBy(places, ({latitude}) => latitude),
  longitude: meanBy(places, ({longitude}) => longitude),
})
