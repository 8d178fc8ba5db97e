import {createAction} from '../requests/actions'
import type {Route} from './parseRoute'

/** The address of the home screen. */
export const DEFAULT_PATH = '/'

interface RouteChange {
  /** The route that becomes current. */
  route: Route
  /** The previous route; absent when the history was empty. */
  previousRoute?: Route
}

const routeChange = ({route, previousRoute}: RouteChange) => ({route, previousRoute})

/** Navigates to an href: removes all screens and builds those that the href names. */
export const RECONSTRUCT = 'router/RECONSTRUCT'
export const reconstruct = createAction<string>(RECONSTRUCT)

export const RECONSTRUCTING = 'router/RECONSTRUCTING'
export const reconstructing = createAction(RECONSTRUCTING, ({route}: {route: Route}) => ({route}))

/** The new screens are there. */
export const RECONSTRUCTED = 'router/RECONSTRUCTED'
export const reconstructed = createAction(RECONSTRUCTED)

export const ROUTE = 'router/ROUTE'
export const route = createAction<string>(ROUTE)

export const ROUTE_FOUND = 'router/ROUTE_FOUND'
export const routeFound = createAction<Route>(ROUTE_FOUND)

export const ROUTE_NOT_FOUND = 'route/ROUTE_NOT_FOUND'
export const routeNotFound = createAction<string>(ROUTE_NOT_FOUND)

export const PUSH = 'router/PUSH'
export const push = createAction<string>(PUSH)

export const PUSHED = 'router/PUSHED'
export const pushed = createAction(PUSHED, routeChange)

export const REPLACE = 'router/REPLACE'
export const replace = createAction<string>(REPLACE)

export const REPLACED = 'router/REPLACED'
export const replaced = createAction(REPLACED, routeChange)

export const POP = 'router/POP'
export const pop = createAction(POP, (count: number = 1) => count)

export const POPPED = 'router/POPPED'
export const popped = createAction(POPPED, routeChange)

export const SET_HISTORY = 'router/SET_HISTORY'
export const setHistory = createAction<readonly string[]>(SET_HISTORY)

export const RESET_ROUTER = 'router/RESET_ROUTER'
export const resetRouter = createAction(RESET_ROUTER)
