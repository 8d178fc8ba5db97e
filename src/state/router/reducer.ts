import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  POPPED,
  PUSHED,
  type pushed,
  RECONSTRUCT,
  RECONSTRUCTED,
  REPLACED,
  RESET_ROUTER,
  SET_HISTORY,
} from './actions'
import {parseRoute, type Route} from './parseRoute'

interface RouterState {
  /** The current route; every field is null until there is one. */
  data: Route | typeof noRoute
  /** Oldest first. */
  history: readonly Route[]
  /** False while the navigation tree is being rebuilt. */
  hasReconstructed: boolean
}

const noRoute = {
  path: null,
  pathname: null,
  pattern: null,
  search: null,
  query: null,
  props: {},
  queryParams: {},
} as const

const initialState: RouterState = {data: noRoute, history: [], hasReconstructed: false}

type RouteChange = ReturnType<typeof pushed>['payload']

export const routerReducer: SliceReducer<RouterState> = createSlice({
  initialState,
  cases: {
    [RECONSTRUCT]: () => initialState,
    [RESET_ROUTER]: () => initialState,
    [RECONSTRUCTED]: state => ({...state, hasReconstructed: true}),
    [PUSHED]: (state, {route}: RouteChange) => ({
      ...state,
      data: route,
      history: [...state.history, route],
    }),
    [POPPED]: (state, {route}: RouteChange) => ({
      ...state,
      data: route,
      history: state.history.slice(0, -1),
    }),
    [REPLACED]: (state, {route}: RouteChange) => ({
      ...state,
      data: route,
      history: [...state.history.slice(0, -1), route],
    }),
    [SET_HISTORY]: (state, hrefs: readonly string[]) => {
      const history = hrefs.flatMap(href => parseRoute(href) ?? [])
      return {...state, data: history.at(-1) ?? noRoute, history}
    },
  },
})
