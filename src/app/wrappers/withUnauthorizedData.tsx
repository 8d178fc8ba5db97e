import {useEffect} from 'react'
import {useDispatch, useSelector, useStore} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {createObservable} from '@/platform/observable/createObservable'
import {logout} from '@/state/authentication/actions'
import {setRemovedVehicleDisplayName} from '@/state/authorization/actions'
import {selectIsSessionExpired} from '@/state/authorization/selectors'
import {setAllowAutomaticBiometricAuthentication} from '@/state/biometricAuthentication/actions'
import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'
import type {RootState} from '@/state/rootReducer'
import {DEFAULT_PATH, reconstruct} from '@/state/router/actions'
import {setSelectedVehicleId} from '@/state/selectedVehicleId/actions'

/** Every open screen notices both events, but only the first shows the alert. */
let isAlertShown = false
/** Changes when an alert is answered: what happened meanwhile is shown afterwards. */
const answeredAlerts = createObservable(0)

function alertOnce(title: string, message: string, onAcknowledge?: () => void) {
  const onPress = () => {
    onAcknowledge?.()
    isAlertShown = false
    answeredAlerts.set(answeredAlerts.get() + 1)
  }
  showAlert(title, message, [{text: 'OK', onPress}])
  isAlertShown = true
}

/** Tells the user that the session has expired, and leads to the sign-in. */
function useGlobal401ResponseHandler() {
  const {dispatch, getState} = useStore<RootState>()
  const answered = answeredAlerts.useValue()
  const isScreenFocused = useIsScreenFocused()
  const hasExpired = useSelector(selectIsSessionExpired)
  useEffect(() => {
    if (!isScreenFocused || !hasExpired || isAlertShown) return
    alertOnce('Oops!', 'It looks like your session has expired.', () => {
      // The alert may have waited behind another one, in which the user has signed out. Somebody else may be there now.
      if (!selectIsSessionExpired(getState())) return
      dispatch(setAllowAutomaticBiometricAuthentication(true))
      dispatch(reconstruct(DEFAULT_PATH))
      dispatch(logout())
    })
  }, [answered, dispatch, getState, isScreenFocused, hasExpired])
}

/** Tells the user that the vehicle looked at has left the account, and shows another. */
function useUnauthorizedVehicle() {
  const dispatch = useDispatch()
  const answered = answeredAlerts.useValue()
  const componentId = useGlobalNavigationPropsComponentId()
  const name = useSelector(({authorization}: RootState) => authorization.removedVehicleDisplayName)
  useEffect(() => {
    if (isAlertShown || name === null) return
    dispatch(setRemovedVehicleDisplayName(null))
    dispatch(setSelectedVehicleId(null))
    dispatch(reconstruct(DEFAULT_PATH))
    alertOnce(
      'Oops',
      name
        ? `The vehicle, ${name}, you had selected is no longer available.`
        : 'The vehicle you had selected is no longer available.',
    )
  }, [answered, dispatch, componentId, name])
}

export const withUnauthorizedData = createWrapper('UnauthorizedDataContainer', ({children}) => {
  useGlobal401ResponseHandler()
  useUnauthorizedVehicle()
  return children
})
