import {isEqual} from 'es-toolkit'
import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {logOutButton, useLogOutButton} from '@/components/TopBarButton/logOutButton'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useClose} from '@/navigation/commands/useClose'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {getIsAuthorizedUserVehiclePrimaryUser} from '@/state/authorization/selectors'
import {displayMessageComposer} from '@/state/intercom/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

import {AddVehicleForm} from './AddVehicleForm'
import {AddVehiclePage} from './AddVehiclePage'
import {useNewVehicleOpener} from './useNewVehicleOpener'

const CHAT = 'chatButton'

/** The first screen of an account without vehicles. */
export const NoVehiclesScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const componentId = useHostComponentId()
  useLogOutButton()
  const handOver = useNewVehicleOpener()
  useGainedVehicle(handOver)
  useTopBarButtonPress(CHAT, () => dispatch(displayMessageComposer()))

  return (
    <AddVehiclePage>
      <AddVehicleForm
        onSubmitSuccess={created => {
          if ('id' in created) handOver(created.id)
          else {
            void ForwardNavigation.push(
              componentId,
              screen('NoVehicleMakeModelYearScreen', created),
            )
          }
        }}
        onSubmitError={() => showAlert('Sorry', 'Unable to add vehicle. Please try again.')}
      />
    </AddVehiclePage>
  )
}
/** The account may get a vehicle in another way: somebody shares one, or a vehicle was created although the
 * answer was lost. The latter still has to be set up. */
function useGainedVehicle(setUp: (vehicleId: string) => void) {
  const close = useClose('modal')
  const vehicle = useSelector(selectFirstVehicle, isEqual)
  const isFocused = useIsScreenFocused()
  const goOn = useLatestCallback(() => {
    if (vehicle?.isNew) setUp(vehicle.id)
    else close()
  })
  const hasVehicle = vehicle !== undefined
  useEffect(() => {
    if (hasVehicle && isFocused) goOn()
  }, [hasVehicle, isFocused, goOn])
}

function selectFirstVehicle(state: RootState) {
  const [vehicle] = getSortedVehiclesList(state)
  if (!vehicle) return
  const {id, imei} = vehicle
  const isOwn = getIsAuthorizedUserVehiclePrimaryUser(state, {vehicleId: id})
  return {id, isNew: isOwn && !imei}
}

NoVehiclesScreen.navigationOptions = {
  topBar: {
    title: {text: 'Add Vehicle'},
    leftButtons: [logOutButton],
    rightButtons: [{id: CHAT, icon: 'chat', accessibilityLabel: 'Chat with support'}],
  },
}
