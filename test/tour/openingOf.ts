import {partition} from 'es-toolkit'

import {careEventId} from '../../simulator/seed/care'
import {vehicleId} from '../../simulator/seed/vehicles'
import type {Data} from '../../simulator/service/data'
import type {Opening} from '../../src/app/tour/tourGuide'
import type {ListedStop} from './stops'

/** The command that opens a stop. Functions cannot be sent to the page, so it gets others there. */
export function openingOf({name, options, isModal, inputs}: ListedStop, data: Data): Opening {
  const given = Object.entries(inputs?.({vehicleId, careEventId, data}) ?? {})
  const [functions, values] = partition(given, ([, value]) => value instanceof Function)
  return {
    ...{name, options, isModal, inputs: Object.fromEntries(values)},
    callbacks: functions.map(([key]) => key),
  }
}
