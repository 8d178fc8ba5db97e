import type {RootState} from '../rootReducer'
import type {GlobalNavigationProps} from './actions'

export const selectAppInstanceId = (state: RootState) => state.globalNavigationProps.appInstanceId

/** Undefined when there is no record, or when the tree is gone. */
export const selectProps = (
  state: RootState,
  appInstanceId: string | null,
  componentId: string | undefined,
): GlobalNavigationProps | undefined =>
  appInstanceId === null || componentId === undefined
    ? undefined
    : state.globalNavigationProps.data?.[appInstanceId]?.[componentId]
