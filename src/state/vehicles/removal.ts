import {omit} from 'es-toolkit'

import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import type {Cases} from '../requests/createSlice'
import {unlinkVehicle} from '../vehicleSharing/actions'
import {deleteVehicle, removeVehicles} from './actions'

type Forget<State> = (state: State, vehicleIds: readonly string[]) => State

/** The cases with which a slice removes the data of vehicles that have left the account. */
export const whenVehiclesLeave = <State>(forget: Forget<State>): Cases<State> => ({
  ...on(removeVehicles, (state: State, {vehicleIds}) => forget(state, vehicleIds)),
  ...onEach([success(deleteVehicle), success(unlinkVehicle)], (state: State, {vehicleId}) =>
    forget(state, [vehicleId]),
  ),
})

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
