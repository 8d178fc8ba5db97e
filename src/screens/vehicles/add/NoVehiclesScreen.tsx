import {useContext} from 'react'
import {useDispatch} from 'react-redux'

import {logOutButton, useLogOutButton} from '@/components/TopBarButton/logOutButton'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {HostedInstanceContext, useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {displayMessageComposer} from '@/state/intercom/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'

import {AddVehicleForm} from './AddVehicleForm'
import {AddVehiclePage} from './AddVehiclePage'
import {useHandOver} from './useHandOver'

const CHAT = 'chatButton'

/** Receives whoever signs in to an account without vehicles. */
export const NoVehiclesScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const {componentId} = useContext(HostedInstanceContext)
  const logOut = useLogOutButton()
  const handOver = useHandOver()
  useTopBarButtonPress(CHAT, () => dispatch(displayMessageComposer()))

  const tellOfEndedSession = ({response}: ErrorEntry) => {
    const hasEnded = response?.status === 401
    if (hasEnded) {
      showAlert('Oops', 'It looks like your session has expired.', [{text: 'OK', onPress: logOut}])
    }
    return hasEnded
  }

  return (
    <AddVehiclePage>
      <AddVehicleForm
        useGlobal401ResponseHandler={false}
        onSubmitSuccess={created => {
          if ('id' in created) handOver(created.id)
          else {
            void ForwardNavigation.push(
              componentId,
              screen('NoVehicleMakeModelYearScreen', created),
            )
          }
        }}
        onVINDecodeError={tellOfEndedSession}
        onSubmitError={error => {
          if (!tellOfEndedSession(error)) {
            showAlert('Sorry', 'Unable to add vehicle. Please try again.')
          }
        }}
      />
    </AddVehiclePage>
  )
}
NoVehiclesScreen.displayName = 'NoVehiclesScreen'
NoVehiclesScreen.navigationOptions = {
  topBar: {
    title: {text: 'Add Vehicle'},
    leftButtons: [logOutButton],
    rightButtons: [{id: CHAT, icon: 'chat', accessibilityLabel: 'Chat with support'}],
  },
}
