import {useLayoutEffect} from 'react'

import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'

/** Records that are edited in a modal from the vehicle's page. */
export type RecordName = 'Renewal' | 'Insurance'

const cancelId = (mode: 'add' | 'edit', name: RecordName) => `${mode}${name}CancelButton`

export const addingOptions = (name: RecordName): ScreenOptions => ({
  topBar: {title: {text: `Add ${name}`}, leftButtons: [cancelButton(cancelId('add', name))]},
})

/** Returns the function that closes the modal. */
export const useAddingTopBar = (name: RecordName) => useCloseButton(cancelId('add', name))

/** Users who may not change the vehicle can only view the record. */
export function useEditingTopBar(name: RecordName, vehicleId: string) {
  const componentId = useHostComponentId()
  const isAdmin = useVehicleRole(vehicleId) === 'admin'
  const id = cancelId('edit', name)
  const close = useCloseButton(id)
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      topBar: {
        title: {text: isAdmin ? `Edit ${name}` : name},
        leftButtons: [cancelButton(id, isAdmin ? 'Cancel' : 'Close')],
        // The form adds the save button.
        ...(!isAdmin && {rightButtons: []}),
      },
    })
  }, [componentId, id, isAdmin, name])
  return {isAdmin, close}
}
