import {tellModel} from '@/state/vehicles/tellModel'
import type {Vehicle} from '@/state/vehicles/vehicle'

type Described = Pick<Vehicle, 'displayName' | 'vin' | 'make' | 'model' | 'year'>

/** The vehicles of which a text tells something, by their names; all of them, in their order, without a text.
 * Keyboards end a suggested word with a blank. */
export function findVehicles<Found extends Described>(
  vehicles: readonly Found[],
  text: string,
): readonly Found[] {
  const wanted = text.trim().toLowerCase()
  if (wanted === '') return vehicles
  return vehicles
    .filter(({displayName, make, model, vin, year}) =>
      [displayName, vin, tellModel({make, model, year})].some(told =>
        told?.toLowerCase().includes(wanted),
      ),
    )
    .toSorted((a, b) => compare(a.displayName.toLowerCase(), b.displayName.toLowerCase()))
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0)
