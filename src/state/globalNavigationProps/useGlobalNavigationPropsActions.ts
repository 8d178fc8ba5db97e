import {createContext, useContext} from 'react'
import type {Action} from '../requests/actions'
import type {GlobalNavigationProps} from './actions'
import {
  clearProps,
  clearPropsGlobally,
  dissocProps,
  setPropGlobally,
  setProps,
  updateProps,
} from './actions'

export type GlobalNavigationPropsActions = ReturnType<typeof bindGlobalNavigationPropsActions>

/** The changes a component may make to the records of its own navigation tree. */
export function bindGlobalNavigationPropsActions(
  dispatch: (action: Action) => void,
  appInstanceId: string,
) {
  return {
    setProps: (componentId: string, props: GlobalNavigationProps) =>
      dispatch(setProps(appInstanceId, componentId, props)),
    updateProps: (componentId: string, props: GlobalNavigationProps) =>
      dispatch(updateProps(appInstanceId, componentId, props)),
    setPropGlobally: (prop: string, value: unknown) =>
      dispatch(setPropGlobally(appInstanceId, prop, value)),
    clearPropsGlobally: (options?: {omittedComponents?: readonly string[]}) =>
      dispatch(clearPropsGlobally(appInstanceId, options)),
    clearProps: (componentId: string) => dispatch(clearProps(appInstanceId, componentId)),
    dissocProps: (componentId: string) => dispatch(dissocProps(appInstanceId, componentId)),
  }
}

export const GlobalNavigationPropsActionsContext = createContext<GlobalNavigationPropsActions>(
  bindGlobalNavigationPropsActions(() => {}, ''),
)

export const useGlobalNavigationPropsActions = () => useContext(GlobalNavigationPropsActionsContext)
