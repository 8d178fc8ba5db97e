import {useSelector} from 'react-redux'

import type {RootState} from '../rootReducer'
import type {GlobalNavigationProps} from './actions'
import {useGlobalNavigationAppInstanceIdContext} from './appInstanceId'
import {useGlobalNavigationPropsComponentId} from './componentId'
import {noProps} from './reducer'
import {selectProps} from './selectors'

/** A component's own view of its record. Method syntax lets it name the types that its openers give. */
type Select<Props, Selected> = {select(props: Props): Selected}['select']

/** Reads what the enclosing screen, overlay or sheet was given. Select the one value you need:
 * `useGlobalNavigationProps((props: {vehicleId?: string}) => props.vehicleId)`. */
export function useGlobalNavigationProps(): GlobalNavigationProps
export function useGlobalNavigationProps<Props extends object, Selected>(
  select: (props: Props) => Selected,
  isEqual?: (a: Selected, b: Selected) => boolean,
): Selected
export function useGlobalNavigationProps(
  select: Select<GlobalNavigationProps, unknown> = props => props,
  isEqual?: (a: unknown, b: unknown) => boolean,
) {
  const appInstanceId = useGlobalNavigationAppInstanceIdContext()
  const componentId = useGlobalNavigationPropsComponentId()
  return useSelector(
    (state: RootState) => select(selectProps(state, appInstanceId, componentId) ?? noProps),
    isEqual,
  )
}
