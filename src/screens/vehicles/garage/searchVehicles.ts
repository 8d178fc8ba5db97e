import {sortBy} from 'es-toolkit'

import {formatModel} from '@/state/vehicles/formatModel'
import type {Vehicle} from '@/state/vehicles/vehicle'

type Described = Pick<Vehicle, 'displayName' | 'vin' | 'make' | 'model' | 'year'>

/** Finds vehicles by their names, and returns all of them for an empty text. Blanks at the end are ignored,
 * because keyboards add them after a suggested word. */
export function searchVehicles<Found extends Described>(
  vehicles: readonly Found[],
  text: string,
): readonly Found[] {
  const wanted = text.trim().toLowerCase()
  if (wanted === '') return vehicles
  const found = vehicles.filter(({displayName, make, model, vin, year}) =>
    [displayName, vin, formatModel({make, model, year})].some(told =>
      told?.toLowerCase().includes(wanted),
    ),
  )
  return sortBy(found, [({displayName}) => displayName.toLowerCase()])
}
