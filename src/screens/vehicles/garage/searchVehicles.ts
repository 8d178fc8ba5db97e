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
  return vehicles
    .filter(({displayName, make, model, vin, year}) =>
      [displayName, vin, formatModel({make, model, year})].some(told =>
        told?.toLowerCase().includes(wanted),
      ),
    )
    .toSorted((a, b) => compare(a.displayName.toLowerCase(), b.displayName.toLowerCase()))
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0)
