import {useLayoutEffect} from 'react'

import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {useIsChanged} from '@/navigation/host/unsavedChanges'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'

/** Records that are edited in a modal from the vehicle's page. */
export type RecordName = 'Renewal' | 'Insurance'

export const addingOptions = (name: RecordName): ScreenOptions => ({
  topBar: {title: {text: `Add ${name}`}, leftButtons: [cancelButton(`add${name}CancelButton`)]},
})

/** Returns whether the user can edit the record: who may not change the vehicle can only view it. Who loses that right
 * while he edits keeps his form. */
export function useEditingTopBar(name: RecordName, vehicleId: string) {
  const componentId = useHostComponentId()
  const isChanged = useIsChanged()
  const canEdit = useVehicleRole(vehicleId) === 'admin' || isChanged
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      topBar: {
        title: {text: canEdit ? `Edit ${name}` : name},
        leftButtons: [cancelButton(`edit${name}CancelButton`, canEdit ? 'Cancel' : 'Close')],
        // The form adds the save button.
        ...(!canEdit && {rightButtons: []}),
      },
    })
  }, [componentId, canEdit, name])
  return canEdit
}
