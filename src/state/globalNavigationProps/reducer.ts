import {mapValues, omit, pick} from 'es-toolkit'

import {createSlice, type SliceReducer} from '../requests/createSlice'
import {RECONSTRUCTED} from '../router/actions'
import {
  CLEAR,
  CLEAR_PROPS_GLOBALLY,
  type clearProps,
  type clearPropsGlobally,
  DISSOC,
  type dissocProps,
  type GlobalNavigationProps,
  type PropsByComponentId,
  SET,
  SET_APP_INSTANCE_ID,
  SET_INITIAL_IS_SCREEN_FOCUSED_DATA,
  SET_PROP_GLOBALLY,
  SHALLOW_MERGE_GLOBAL_NAVIGATION_PROPS,
  type setInitialIsScreenFocusedData,
  type setPropGlobally,
  type setProps,
  type shallowMergeGlobalNavigationProps,
  UPDATE,
} from './actions'

interface GlobalNavigationPropsState {
  /** The inputs of all components, for the tree that is shown and the one that takes its place. */
  data: Readonly<Record<string, PropsByComponentId>> | null
  /** The tree that is being built or shown now. */
  appInstanceId: string | null
}

/** Shared by all components without inputs, so that reading them always returns the same object. */
export const noProps: GlobalNavigationProps = Object.freeze({})

type Payload<Creator extends (...args: never[]) => {payload?: unknown}> = NonNullable<
  ReturnType<Creator>['payload']
>

export const globalNavigationPropsReducer: SliceReducer<GlobalNavigationPropsState> = createSlice({
  initialState: {data: null, appInstanceId: null},
  cases: {
    [SET_APP_INSTANCE_ID]: (state, id: string) => ({
      data: {...state.data, [id]: {}},
      appInstanceId: id,
    }),
    // Not when the screens unmount: Android may take the window away and give another one for the same screens.
    [RECONSTRUCTED]: state =>
      state.data && state.appInstanceId !== null
        ? {...state, data: pick(state.data, [state.appInstanceId])}
        : state,
    [SET]: (state, {appInstanceId, componentId, props}: Payload<typeof setProps>) =>
      changeTable(state, appInstanceId, table => ({...table, [componentId]: props})),
    [UPDATE]: (state, {appInstanceId, componentId, props}: Payload<typeof setProps>) =>
      changeTable(state, appInstanceId, table => merge(table, componentId, props)),
    [SET_PROP_GLOBALLY]: (state, {appInstanceId, prop, value}: Payload<typeof setPropGlobally>) =>
      changeTable(state, appInstanceId, table =>
        mapValues(table, record => record && {...record, [prop]: value}),
      ),
    [CLEAR_PROPS_GLOBALLY]: (
      state,
      {appInstanceId, omittedComponents = []}: Payload<typeof clearPropsGlobally>,
    ) =>
      changeTable(state, appInstanceId, table =>
        mapValues(table, (record, id) =>
          record && !omittedComponents.includes(id) ? noProps : record,
        ),
      ),
    [CLEAR]: (state, {appInstanceId, componentId}: Payload<typeof clearProps>) =>
      changeTable(state, appInstanceId, table => ({...table, [componentId]: noProps})),
    [DISSOC]: (state, {appInstanceId, componentId}: Payload<typeof dissocProps>) =>
      changeTable(state, appInstanceId, table => omit(table, [componentId])),
    [SET_INITIAL_IS_SCREEN_FOCUSED_DATA]: (
      state,
      {
        appInstanceId,
        componentId,
        initialIsScreenFocusedData,
      }: Payload<typeof setInitialIsScreenFocusedData>,
    ) =>
      changeTable(state, appInstanceId, table =>
        merge(table, componentId, {initialIsScreenFocusedData}),
      ),
    [SHALLOW_MERGE_GLOBAL_NAVIGATION_PROPS]: (
      state,
      {appInstanceId, globalNavigationProps}: Payload<typeof shallowMergeGlobalNavigationProps>,
    ) => changeTable(state, appInstanceId, table => ({...table, ...globalNavigationProps})),
  },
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
