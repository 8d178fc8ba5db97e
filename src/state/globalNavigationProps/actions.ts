import {createPlainAction} from '../requests/actions'
import type {InputsOf, KnownId} from './inputs'

/** The inputs of a screen, overlay, top-bar component or sheet. They may include functions, components and
 * shared animated values, so a record is never stored or copied deeply. */
export type GlobalNavigationProps = Readonly<Record<string, unknown>>

/** Lets a screen that is created below another one know that it is covered. */
export interface InitialIsScreenFocusedData {
  isScreenFocused: boolean
  /** The component id of the screen that was pushed over this one. */
  pushedScreen?: string
  /** The id of the modal stack that is shown over this one. */
  shownModal?: string
}

export const SET_APP_INSTANCE_ID = 'globalNavigationProps/SET_APP_INSTANCE_ID'
export const setAppInstanceId = createPlainAction<string>(SET_APP_INSTANCE_ID)

export const SET = 'globalNavigationProps/SET'
/** Accepts any id. `setProps` also checks the inputs of the components in `inputs.ts`. */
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
/** An id with an undefined record loses its record. */
export const shallowMergeGlobalNavigationProps = createPlainAction(
  SHALLOW_MERGE_GLOBAL_NAVIGATION_PROPS,
  (appInstanceId: string, globalNavigationProps: PropsByComponentId) => ({
    appInstanceId,
    globalNavigationProps,
  }),
)

export type PropsByComponentId = Readonly<Record<string, GlobalNavigationProps | undefined>>
