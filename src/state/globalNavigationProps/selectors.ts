import type {RootState} from '../rootReducer'
import type {GlobalNavigationProps} from './actions'

export const selectAppInstanceId = (state: RootState) => state.globalNavigationProps.appInstanceId

/** Undefined when there is no record, or no longer a tree that could hold one. */
export const selectProps = (
  state: RootState,
  appInstanceId: string | null,
  componentId: string | undefined,
): GlobalNavigationProps | undefined =>
  appInstanceId === null || componentId === undefined
    ? undefined
    : state.globalNavigationProps.data?.[appInstanceId]?.[componentId]
