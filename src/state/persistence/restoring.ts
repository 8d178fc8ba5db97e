import type {Reducer} from 'redux'

import {type Action, createPlainAction} from '../requests/actions'
import {adoptFields, type Fields} from './adoptFields'

type RestoredFields = Readonly<Record<string, object>>

const RESTORE = 'persist/RESTORE'
/** Restores the stored fields, by slice. */
export const restore = createPlainAction<RestoredFields>(RESTORE)

/** Restores fields in any slice, so that the slices' reducers need not handle it. */
export const withRestoring =
  <State extends Record<string, object>, A extends Action>(
    reducer: Reducer<State, A>,
  ): Reducer<State, A> =>
  (state, action) => {
    if (!state || action.type !== RESTORE) return reducer(state, action)
    const restored = Object.entries(action.payload as RestoredFields).map(([key, fields]) => [
      key,
      adoptFields(state[key] as Fields, fields as Fields),
    ])
    return {...state, ...Object.fromEntries(restored)}
  }
