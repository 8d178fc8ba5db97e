import type {Vehicle} from './vehicle'

/** "2021 Honda Civic", or as much of it as is known. */
export const tellModel = ({make, model, year}: Pick<Vehicle, 'make' | 'model' | 'year'>) =>
  [year, make, model].filter(Boolean).join(' ')
