import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  popped,
  pushed,
  reconstruct,
  reconstructed,
  replaced,
  resetRouter,
  setHistory,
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

export const routerReducer: SliceReducer<RouterState> = createSlice({
  initialState,
  cases: [
    on([reconstruct, resetRouter], () => initialState),
    on(reconstructed, state => ({...state, hasReconstructed: true})),
    on(pushed, (state, {route}) => ({
      ...state,
      data: route,
      history: [...state.history, route],
    })),
    on(popped, (state, {route}) => ({
      ...state,
      data: route,
      history: state.history.slice(0, -1),
    })),
    on(replaced, (state, {route}) => ({
      ...state,
      data: route,
      history: [...state.history.slice(0, -1), route],
    })),
    on(setHistory, (state, hrefs) => {
      const history = hrefs.flatMap(href => parseRoute(href) ?? [])
      return {...state, data: history.at(-1) ?? noRoute, history}
    }),
  ],
})
