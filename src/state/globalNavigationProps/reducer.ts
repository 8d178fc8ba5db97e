import {mapValues, omit, pick} from 'es-toolkit'

import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {reconstructed} from '../router/actions'
import {
  clearProps,
  clearPropsGlobally,
  dissocProps,
  type GlobalNavigationProps,
  type PropsByComponentId,
  setAppInstanceId,
  setInitialIsScreenFocusedData,
  setPropGlobally,
  setRecord,
  shallowMergeGlobalNavigationProps,
  updateRecord,
} from './actions'

interface GlobalNavigationPropsState {
  /** The inputs of all components, for the tree that is shown and the one that takes its place. */
  data: Readonly<Record<string, PropsByComponentId>> | null
  /** The tree that is being built or shown now. */
  appInstanceId: string | null
}

/** Shared by all components without inputs, so that reading them always returns the same object. */
export const noProps: GlobalNavigationProps = Object.freeze({})

export const globalNavigationPropsReducer: SliceReducer<GlobalNavigationPropsState> = createSlice({
  initialState: {data: null, appInstanceId: null},
  cases: [
    on(setAppInstanceId, (state, id) => ({
      data: {...state.data, [id]: {}},
      appInstanceId: id,
    })),
    // Not when the screens unmount: Android may take the window away and give another one for the same screens.
    on(reconstructed, state =>
      state.data && state.appInstanceId !== null
        ? {...state, data: pick(state.data, [state.appInstanceId])}
        : state,
    ),
    on(setRecord, (state, {appInstanceId, componentId, props}) =>
      changeTable(state, appInstanceId, table => ({...table, [componentId]: props})),
    ),
    on(updateRecord, (state, {appInstanceId, componentId, props}) =>
      changeTable(state, appInstanceId, table => merge(table, componentId, props)),
    ),
    on(setPropGlobally, (state, {appInstanceId, prop, value}) =>
      changeTable(state, appInstanceId, table =>
        mapValues(table, record => record && {...record, [prop]: value}),
      ),
    ),
    on(clearPropsGlobally, (state, {appInstanceId, omittedComponents = []}) =>
      changeTable(state, appInstanceId, table =>
        mapValues(table, (record, id) =>
          record && !omittedComponents.includes(id) ? noProps : record,
        ),
      ),
    ),
    on(clearProps, (state, {appInstanceId, componentId}) =>
      changeTable(state, appInstanceId, table => ({...table, [componentId]: noProps})),
    ),
    on(dissocProps, (state, {appInstanceId, componentId}) =>
      changeTable(state, appInstanceId, table => omit(table, [componentId])),
    ),
    on(
      setInitialIsScreenFocusedData,
      (state, {appInstanceId, componentId, initialIsScreenFocusedData}) =>
        changeTable(state, appInstanceId, table =>
          merge(table, componentId, {initialIsScreenFocusedData}),
        ),
    ),
    on(shallowMergeGlobalNavigationProps, (state, {appInstanceId, globalNavigationProps}) =>
      changeTable(state, appInstanceId, table => ({...table, ...globalNavigationProps})),
    ),
  ],
})

/** A tree that is gone has no table: what its last screens still write is ignored. */
function changeTable(
  state: GlobalNavigationPropsState,
  appInstanceId: string,
  change: (table: PropsByComponentId) => PropsByComponentId,
): GlobalNavigationPropsState {
  const table = state.data?.[appInstanceId]
  return table ? {...state, data: {...state.data, [appInstanceId]: change(table)}} : state
}

const merge = (table: PropsByComponentId, componentId: string, props: GlobalNavigationProps) => ({
  ...table,
  [componentId]: {...table[componentId], ...props},
})
