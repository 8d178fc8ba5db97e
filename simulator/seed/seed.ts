import type {Service} from '../service/Service'
import {seedPeople} from './people'
import {seedVehicles} from './vehicles'

/** The data that the service starts with. Times lie around the clock's now. */
export function seed(service: Service) {
  seedPeople(service)
  seedVehicles(service)
}
