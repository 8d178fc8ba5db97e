import {useLayoutEffect} from 'react'

import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {useClose} from '@/navigation/commands/useClose'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {AvatarBuilderView} from './AvatarBuilderView'
import {useEmblem} from './useEmblem'

const CLOSE = 'vehicleAvatarBuilderScreenCloseButton'

/** Changes the emblem of a vehicle. */
export const VehicleAvatarBuilderScreen: NavigationComponent = () => {
  const {vehicleId, onSuccess} = useGlobalNavigationProps('VehicleAvatarBuilderScreen')
  const {colors, toRequest} = useEmblem(vehicleId)
  const {bottom} = useSafeAreaInsets()
  const close = useClose('modal')
  const {send, isSending} = useRequest({
    onSuccess() {
      onSuccess?.()
      close()
    },
    onError: responseError =>
      showConditionalVehicleErrorAlert({
        responseError,
        title: 'Uh Oh',
        message: 'Something went wrong, please try again.',
      }),
  })
  useTopBarButton({
    id: 'vehicleAvatarBuilderScreenSaveButton',
    text: 'Save',
    state: isSending ? 'busy' : 'enabled',
    onPress: () => send(toRequest()),
  })
  useCanBeClosed(!isSending)

  return (
    <AvatarBuilderView
      vehicleId={vehicleId}
      colors={colors}
      bottomInset={bottom}
      onTemplateImageLoadError={() =>
        showAlert('Image Issue', 'Could not load template image, please try again.', [
          {text: 'OK', style: 'cancel', onPress: close},
        ])
      }
    />
  )
}
VehicleAvatarBuilderScreen.navigationOptions = {
  topBar: {title: {text: 'Customize Emblem'}, leftButtons: [cancelButton(CLOSE, 'Close')]},
}

function useCanBeClosed(canBeClosed: boolean) {
  const componentId = useHostComponentId()
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      modal: {swipeToDismiss: canBeClosed},
      topBar: {leftButtons: [{...cancelButton(CLOSE, 'Close'), enabled: canBeClosed}]},
    })
  }, [canBeClosed, componentId])
}
