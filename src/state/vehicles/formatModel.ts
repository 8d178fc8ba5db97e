import type {Vehicle} from './vehicle'

/** "2021 Honda Civic", or as much of it as is known. */
export const formatModel = ({make, model, year}: Pick<Vehicle, 'make' | 'model' | 'year'>) =>
  [year, make, model].filter(Boolean).join(' ')

/** The same to stand beside the vehicle's name; null where the vehicle is called by it. */
export function formatModelBesideName(
  vehicle: Pick<Vehicle, 'displayName' | 'make' | 'model' | 'year'>,
) {
  const model = formatModel(vehicle)
  return model === vehicle.displayName ? null : model
}
