import {combineReducers} from 'redux'

import {authorizationReducer} from './authorization/reducer'

/** The slices in the order of their keys. */
export const rootReducer = combineReducers({
  authorization: authorizationReducer,
})

export type RootState = ReturnType<typeof rootReducer>
