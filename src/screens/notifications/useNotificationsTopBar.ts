import {useLayoutEffect} from 'react'

import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {DEFAULT_BACK_BUTTON_ID} from '@/navigation/host/goBack'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'

interface NotificationsTopBar {
  vehicleId: string
  /** The number of selected notifications; null while none can be selected. */
  selectedCount: number | null
  /** Whether the notifications are loaded, so that they can be selected. */
  canEdit: boolean
  onEdit: () => void
  onCancel: () => void
}

/** Shows the vehicle's name, or the number of selected notifications. During a selection, the back and close
 * buttons end it first. */
export function useNotificationsTopBar({
  vehicleId,
  selectedCount,
  canEdit,
  onEdit,
  onCancel,
}: NotificationsTopBar) {
  const componentId = useHostComponentId()
  const name = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.displayName,
  )
  const isEditing = selectedCount !== null

  useTopBarButton(
    isEditing
      ? {id: 'CancelButton', text: 'Cancel', state: 'enabled', onPress: onCancel}
      : {
          id: 'EditButton',
          text: 'Edit',
          state: canEdit ? 'enabled' : 'disabled',
          onPress: onEdit,
          fontFamily: fonts.helveticaNowRegular,
        },
  )
  useTopBarTitle(
    selectedCount ? `${selectedCount} Selected` : 'Notifications',
    selectedCount ? undefined : name,
  )
  useTopBarButtonPress(DEFAULT_BACK_BUTTON_ID, onCancel)
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      popGesture: !isEditing,
      topBar: {backButton: {visible: !isEditing, popStackOnPress: !isEditing}},
    })
  }, [componentId, isEditing])
}
