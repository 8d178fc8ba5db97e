import {createContext, useContext} from 'react'

import type {Action} from '../requests/actions'
import {
  clearProps,
  clearPropsGlobally,
  dissocProps,
  setPropGlobally,
  setProps,
  updateProps,
} from './actions'
import type {InputsOf, KnownId} from './inputs'

type GlobalNavigationPropsActions = ReturnType<typeof bindGlobalNavigationPropsActions>

/** Changes that a component can make to the inputs stored in its own navigation tree. */
export function bindGlobalNavigationPropsActions(
  dispatch: (action: Action) => void,
  appInstanceId: string | null,
) {
  // Before the first tree there is nothing to write to.
  const change =
    <Args extends unknown[]>(createAction: (appInstanceId: string, ...args: Args) => Action) =>
    (...args: Args) => {
      if (appInstanceId !== null) dispatch(createAction(appInstanceId, ...args))
    }
  return {
    setProps<Id extends KnownId>(componentId: Id, props: InputsOf<Id>) {
      if (appInstanceId !== null) dispatch(setProps(appInstanceId, componentId, props))
    },
    updateProps<Id extends KnownId>(componentId: Id, props: Partial<InputsOf<Id>>) {
      if (appInstanceId !== null) dispatch(updateProps(appInstanceId, componentId, props))
    },
    setPropGlobally: change(setPropGlobally),
    clearPropsGlobally: change(clearPropsGlobally),
    clearProps: change(clearProps),
    dissocProps: change(dissocProps),
  }
}

export const GlobalNavigationPropsActionsContext = createContext<GlobalNavigationPropsActions>(
  bindGlobalNavigationPropsActions(() => {}, null),
)

export const useGlobalNavigationPropsActions = () => useContext(GlobalNavigationPropsActionsContext)
