import {CITY_CENTRE} from '../city/city'
import type {Coordinate} from '../types'

const {latitude, longitude} = CITY_CENTRE

/** Where Morgan lives and works. */
export const HOME: Coordinate = {latitude: latitude + 0.008, longitude: longitude - 0.012}
export const OFFICE: Coordinate = {latitude: latitude + 0.008, longitude: longitude + 0.011}
