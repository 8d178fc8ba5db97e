import {useLayoutEffect} from 'react'

import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {useIsChanged} from '@/navigation/host/unsavedChanges'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'

/** Records that are edited in a modal from the vehicle's page. */
export type RecordName = 'Renewal' | 'Insurance'

const cancelId = (mode: 'add' | 'edit', name: RecordName) => `${mode}${name}CancelButton`

export const addingOptions = (name: RecordName): ScreenOptions => ({
  topBar: {title: {text: `Add ${name}`}, leftButtons: [cancelButton(cancelId('add', name))]},
})

/** Returns the function that closes the modal. */
export const useAddingTopBar = (name: RecordName) => useCloseButton(cancelId('add', name))

/** Users who may not change the vehicle can only view the record. Who loses it while he edits keeps his form. */
export function useEditingTopBar(name: RecordName, vehicleId: string) {
  const componentId = useHostComponentId()
  const isChanged = useIsChanged()
  const canEdit = useVehicleRole(vehicleId) === 'admin' || isChanged
  const id = cancelId('edit', name)
  const close = useCloseButton(id)
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      topBar: {
        title: {text: canEdit ? `Edit ${name}` : name},
        leftButtons: [cancelButton(id, canEdit ? 'Cancel' : 'Close')],
        // The form adds the save button.
        ...(!canEdit && {rightButtons: []}),
      },
    })
  }, [componentId, id, canEdit, name])
  return {canEdit, close}
}
