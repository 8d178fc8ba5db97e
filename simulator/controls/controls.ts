import {describeSeed} from '../seed/describeSeed'
import type {Call, Router} from '../service/router'
import type {Service} from '../service/Service'
import {addCallControls, type Instruments} from './callControls'
import {addMessageControls} from './messageControls'
import {addVehicleControls} from './vehicleControls'

/** Opens an endpoint, and lists it with what it takes. */
export type Control = (
  endpoint: `${string} ${string}`,
  takes: string,
  answer: (call: Call) => unknown,
) => void

/** Controls for tests and developers. The application does not know them. */
export function addControls({open}: Router, service: Service, instruments: Instruments) {
  const controls: Record<string, string> = {}
  const control: Control = (endpoint, takes, answer) => {
    controls[endpoint] = takes
    open(endpoint, answer)
  }
  open('GET /sim', () => ({controls, ...describeSeed(service)}))
  addCallControls(control, service, instruments)
  addMessageControls(control, service)
  addVehicleControls(control, service)
}
