import {useSelector} from 'react-redux'

import type {RootState} from '../rootReducer'
import type {GlobalNavigationProps} from './actions'
import {useGlobalNavigationAppInstanceIdContext} from './appInstanceId'
import {useGlobalNavigationPropsComponentId} from './componentId'
import type {ComponentInputs, ComponentName} from './inputs'
import {noProps} from './reducer'
import {selectProps} from './selectors'

/** Reads what the enclosing screen, overlay or sheet was given: `useGlobalNavigationProps('CareScreen',
 * 'vehicleId')`, or everything without the second name. The first one says whose inputs these are, for
 * the compiler only. */
export function useGlobalNavigationProps<Name extends ComponentName>(
  name: Name,
): ComponentInputs[Name]
export function useGlobalNavigationProps<
  Name extends ComponentName,
  Key extends keyof ComponentInputs[Name],
>(name: Name, key: Key): ComponentInputs[Name][Key]
export function useGlobalNavigationProps(_name: ComponentName, key?: string) {
  return useRecord(useGlobalNavigationPropsComponentId(), key)
}

/** The same of another component, which has its registered name for an id. */
export function useGlobalNavigationPropsOf<
  Name extends ComponentName,
  Key extends keyof ComponentInputs[Name],
>(name: Name, key: Key): ComponentInputs[Name][Key] | undefined
export function useGlobalNavigationPropsOf(name: ComponentName, key: string) {
  return useRecord(name, key)
}

function useRecord(componentId: string | undefined, key: string | undefined): unknown {
  const appInstanceId = useGlobalNavigationAppInstanceIdContext()
  return useSelector((state: RootState) => {
    const record: GlobalNavigationProps = selectProps(state, appInstanceId, componentId) ?? noProps
    return key === undefined ? record : record[key]
  })
}
