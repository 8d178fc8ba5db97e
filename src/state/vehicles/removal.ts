import {omit} from 'es-toolkit'

import {success} from '../requests/actions'
import {changeEach} from '../requests/change'
import type {Cases} from '../requests/createSlice'
import {UNLINK_VEHICLE} from '../vehicleSharing/actions'
import {DELETE_VEHICLE, REMOVE_VEHICLES} from './actions'

type Forget<State> = (state: State, vehicleIds: readonly string[]) => State

/** The cases with which a slice removes the data of vehicles that have left the account. */
export function whenVehiclesLeave<State>(forget: Forget<State>): Cases<State> {
  const forgetOne = changeEach((state: State, {vehicleId}: {vehicleId: string}) =>
    forget(state, [vehicleId]),
  )
  return {
    [REMOVE_VEHICLES]: (state, {vehicleIds}: {vehicleIds: string[]}) => forget(state, vehicleIds),
    [success(DELETE_VEHICLE)]: forgetOne,
    [success(UNLINK_VEHICLE)]: forgetOne,
  }
}

/** Removes the vehicles' entries from fields that hold a record by vehicle id. A field that is null, because it
 * is not loaded, stays null. */
export const forgetVehicles =
  <State extends object>(...fields: (keyof State)[]): Forget<State> =>
  (state, vehicleIds) => ({
    ...state,
    ...Object.fromEntries(
      fields.map(field => {
        const byVehicle = state[field] as Readonly<Record<string, unknown>> | null
        return [field, byVehicle && omit(byVehicle, vehicleIds)]
      }),
    ),
  })
