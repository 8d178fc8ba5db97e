import type {Vehicle} from './vehicle'

/** "2021 Honda Civic", as far as it is known. */
export const formatModel = ({make, model, year}: Pick<Vehicle, 'make' | 'model' | 'year'>) =>
  [year, make, model].filter(Boolean).join(' ')

/** The model for a place beside the vehicle's name; null if the name is the model. */
export function formatModelBesideName(
  vehicle: Pick<Vehicle, 'displayName' | 'make' | 'model' | 'year'>,
) {
  const model = formatModel(vehicle)
  return model === vehicle.displayName ? null : model
}
