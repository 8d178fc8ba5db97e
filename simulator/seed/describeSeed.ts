import {mapValues} from 'es-toolkit'

import {OWN_ADDRESS} from '../service/ownAddress'
import type {Service} from '../service/Service'
import {FREE_DEVICES, VINS} from './devices'
import {PEOPLE} from './people'
import {vehicleNames} from './vehicles'

/** Lists what people and tests can try. */
export const describeSeed = ({data}: Service) => ({
  accounts: Object.values(PEOPLE).map(({identity, about, ...person}) => ({
    about,
    email: identity.email,
    password: 'password' in person ? person.password : null,
  })),
  vehicles: Object.fromEntries(
    vehicleNames.flatMap(({name, id}) => {
      const vehicle = data.vehicles.get(id)
      return vehicle ? [[name, {id, vin: vehicle.vin, imei: vehicle.imei}]] : []
    }),
  ),
  vins: VINS,
  devices: mapValues(FREE_DEVICES, device => ({
    ...device,
    barcode: `${OWN_ADDRESS}/sim/barcode/${device.imei}`,
  })),
})
