import type {Vehicle} from '@/state/vehicles/vehicle'

type Described = Pick<Vehicle, 'displayName' | 'vin' | 'make' | 'model' | 'year'>

/** The vehicles of which a text tells something, by their names; all of them, in their order, without a text. */
export function findVehicles<Found extends Described>(
  vehicles: readonly Found[],
  text: string,
): readonly Found[] {
  if (text === '') return vehicles
  const wanted = text.toLowerCase()
  return vehicles
    .filter(({displayName, make, model, vin, year}) =>
      [displayName, vin, make, model, year].some(told =>
        String(told ?? '')
          .toLowerCase()
          .includes(wanted),
      ),
    )
    .toSorted((a, b) => compare(a.displayName.toLowerCase(), b.displayName.toLowerCase()))
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0)
