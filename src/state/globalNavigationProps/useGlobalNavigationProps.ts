import type {RootState} from '../rootReducer'
import {useSelector} from '../useSelector'
import type {GlobalNavigationProps} from './actions'
import {useGlobalNavigationAppInstanceIdContext} from './appInstanceId'
import {useGlobalNavigationPropsComponentId} from './componentId'
import type {ComponentInputs, ComponentName, Selection} from './inputs'
import {noProps} from './reducer'
import {selectProps} from './selectors'

/** Reads the inputs of the enclosing screen, overlay or sheet: `useGlobalNavigationProps('CareScreen',
 * 'vehicleId')`, or all of them without the second argument. The first argument only tells the compiler which
 * inputs there are, and the linter refuses the name of another component. */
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

/** Reads what the enclosing sheet of the live map has selected, in parts that several sheets have. */
export function useSheetSelection<Key extends keyof Selection>(key: Key): Selection[Key]
export function useSheetSelection(key: string) {
  return useRecord(useGlobalNavigationPropsComponentId(), key)
}

/** Reads the inputs of another component, whose id is its registered name. */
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
