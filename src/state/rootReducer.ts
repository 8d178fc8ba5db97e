import {combineReducers} from 'redux'

import {authorizationReducer} from './authorization/reducer'
import {globalNavigationPropsReducer} from './globalNavigationProps/reducer'
import {routerReducer} from './router/reducer'

/** The slices in the order of their keys. */
export const rootReducer = combineReducers({
  authorization: authorizationReducer,
  globalNavigationProps: globalNavigationPropsReducer,
  router: routerReducer,
})

export type RootState = ReturnType<typeof rootReducer>
