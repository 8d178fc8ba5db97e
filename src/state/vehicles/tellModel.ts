import type {Vehicle} from './vehicle'

/** "2021 Honda Civic", or as much of it as is known. */
export const tellModel = ({make, model, year}: Pick<Vehicle, 'make' | 'model' | 'year'>) =>
  [year, make, model].filter(Boolean).join(' ')

/** The same to stand beside the vehicle's name; null where the vehicle is called by it. */
export function tellModelBesideName(
  vehicle: Pick<Vehicle, 'displayName' | 'make' | 'model' | 'year'>,
) {
  const model = tellModel(vehicle)
  return model === vehicle.displayName ? null : model
}
