import {combineReducers} from 'redux'

/** The slices in the order of their keys. */
export const rootReducer = combineReducers({})

export type RootState = ReturnType<typeof rootReducer>
