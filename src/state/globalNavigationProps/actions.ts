import {createPlainAction} from '../requests/actions'
import type {InputsOf, KnownId} from './inputs'

/** What a screen, overlay, top-bar component or sheet was given. Values may be functions, components
 * and shared animated values: a record never leaves the process and is never copied deeply. */
export type GlobalNavigationProps = Readonly<Record<string, unknown>>

/** Tells a screen that is created beneath another one that it starts covered. */
export interface InitialIsScreenFocusedData {
  isScreenFocused: boolean
  /** Component id of the screen pushed over this one. */
  pushedScreen?: string
  /** Id of the modal stack shown over this one. */
  shownModal?: string
}

export const SET_APP_INSTANCE_ID = 'globalNavigationProps/SET_APP_INSTANCE_ID'
export const setAppInstanceId = createPlainAction<string>(SET_APP_INSTANCE_ID)

export const SET = 'globalNavigationProps/SET'
/** For whatever id: of what `inputs.ts` names, `setProps` also checks the inputs. */
export const setRecord = createPlainAction(
  SET,
  (appInstanceId: string, componentId: string, props: GlobalNavigationProps) => ({
    appInstanceId,
    componentId,
    props,
  }),
)

export const setProps = <Id extends KnownId>(
  appInstanceId: string,
  componentId: Id,
  props: InputsOf<Id>,
) => setRecord(appInstanceId, componentId, {...props})

export const UPDATE = 'globalNavigationProps/UPDATE'
export const updateRecord = createPlainAction(
  UPDATE,
  (appInstanceId: string, componentId: string, props: GlobalNavigationProps) => ({
    appInstanceId,
    componentId,
    props,
  }),
)

export const updateProps = <Id extends KnownId>(
  appInstanceId: string,
  componentId: Id,
  props: Partial<InputsOf<Id>>,
) => updateRecord(appInstanceId, componentId, {...props})

export const SET_PROP_GLOBALLY = 'globalNavigationProps/SET_PROP_GLOBALLY'
export const setPropGlobally = createPlainAction(
  SET_PROP_GLOBALLY,
  (appInstanceId: string, prop: string, value: unknown) => ({appInstanceId, prop, value}),
)

export const CLEAR_PROPS_GLOBALLY = 'globalNavigationProps/CLEAR_PROPS_GLOBALLY'
export const clearPropsGlobally = createPlainAction(
  CLEAR_PROPS_GLOBALLY,
  (appInstanceId: string, {omittedComponents}: {omittedComponents?: readonly string[]} = {}) => ({
    appInstanceId,
    omittedComponents,
  }),
)

export const CLEAR = 'globalNavigationProps/CLEAR'
export const clearProps = createPlainAction(
  CLEAR,
  (appInstanceId: string, componentId: string) => ({appInstanceId, componentId}),
)

export const DISSOC = 'globalNavigationProps/DISSOC'
export const dissocProps = createPlainAction(
  DISSOC,
  (appInstanceId: string, componentId: string) => ({appInstanceId, componentId}),
)

export const DISSOC_APP_INSTANCE_ID = 'globalNavigationProps/DISSOC_APP_INSTANCE_ID'
export const dissocAppInstanceId = createPlainAction<string>(DISSOC_APP_INSTANCE_ID)

export const SET_INITIAL_IS_SCREEN_FOCUSED_DATA =
  'globalNavigationProps/SET_INITIAL_IS_SCREEN_FOCUSED_DATA'
export const setInitialIsScreenFocusedData = createPlainAction(
  SET_INITIAL_IS_SCREEN_FOCUSED_DATA,
  (
    appInstanceId: string,
    componentId: string,
    initialIsScreenFocusedData: InitialIsScreenFocusedData,
  ) => ({appInstanceId, componentId, initialIsScreenFocusedData}),
)

export const SHALLOW_MERGE_GLOBAL_NAVIGATION_PROPS =
  'globalNavigationProps/SHALLOW_MERGE_GLOBAL_NAVIGATION_PROPS'
/** An id whose record is undefined is left without one. */
export const shallowMergeGlobalNavigationProps = createPlainAction(
  SHALLOW_MERGE_GLOBAL_NAVIGATION_PROPS,
  (appInstanceId: string, globalNavigationProps: PropsByComponentId) => ({
    appInstanceId,
    globalNavigationProps,
  }),
)

export type PropsByComponentId = Readonly<Record<string, GlobalNavigationProps | undefined>>
