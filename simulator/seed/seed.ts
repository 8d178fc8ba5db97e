import type {Service} from '../service/Service'
import {seedCare} from './care'
import {seedDevices} from './devices'
import {seedMessages} from './messages'
import {seedPeople} from './people'
import {seedSettings} from './settings'
import {seedVehicles} from './vehicles'
import {seedWeather} from './weather'

/** The data that the service starts with. Times lie around the clock's now. */
export function seed(service: Service) {
  seedPeople(service)
  seedVehicles(service)
  seedDevices(service)
  seedSettings(service)
  seedCare(service)
  seedWeather(service)
  seedMessages(service)
}
