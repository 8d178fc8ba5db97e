import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {leaveScreensInTheEnd, leaveScreensOfEndedSession} from '@/navigation/commands/leaveScreens'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {createObservable} from '@/platform/observable/createObservable'
import {logout} from '@/state/authentication/actions'
import {
  setRemovedVehicleDisplayName,
  setShowGlobal401ResponseAlert,
} from '@/state/authorization/actions'
import {selectIsSessionExpired} from '@/state/authorization/selectors'
import {setAllowAutomaticBiometricAuthentication} from '@/state/biometricAuthentication/actions'
import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'
import {watchForSignOut} from '@/state/requests/session'
import type {RootState} from '@/state/rootReducer'
import {DEFAULT_PATH, reconstruct} from '@/state/router/actions'
import {setSelectedVehicleId} from '@/state/selectedVehicleId/actions'
import {useSelector} from '@/state/useSelector'

/** Every open screen notices both events, but only the first tells of them. */
let isTelling = false
/** Changes when the user has answered: what happened meanwhile is told afterwards. */
const answers = createObservable(0)

interface News {
  title: string
  message: string
  onRead?: () => void
  leave: (goOn: () => void) => void
  /** Follows when the user has also left what he was entering. */
  goOn: () => void
}

function tell({title, message, onRead, leave, goOn}: News) {
  // Somebody else may be there when the user pauses, or answers another alert first.
  const hasSignedOut = watchForSignOut()
  const finish = () => {
    isTelling = false
    answers.set(answers.get() + 1)
  }
  const onPress = () => {
    onRead?.()
    finish()
    leave(() => {
      if (!hasSignedOut()) goOn()
    })
  }
  const isStillWanted = () => {
    if (hasSignedOut()) finish()
    return !hasSignedOut()
  }
  isTelling = true
  showAlert(title, message, [{text: 'OK', onPress}], {isUninvited: true, isStillWanted})
}

/** Tells the user that the session has expired, and leads to the sign-in. */
function useGlobal401ResponseHandler() {
  const dispatch = useDispatch()
  const answered = answers.useValue()
  const isScreenFocused = useIsScreenFocused()
  const hasExpired = useSelector(selectIsSessionExpired)
  useEffect(() => {
    if (!isScreenFocused || !hasExpired || isTelling) return
    tell({
      title: 'Oops!',
      message: 'It looks like your session has expired.',
      // Whoever stays in a form is told again when the service refuses to save it.
      onRead: () => dispatch(setShowGlobal401ResponseAlert(false)),
      leave: leaveScreensOfEndedSession,
      goOn() {
        dispatch(setAllowAutomaticBiometricAuthentication(true))
        dispatch(reconstruct(DEFAULT_PATH))
        dispatch(logout())
      },
    })
  }, [answered, dispatch, isScreenFocused, hasExpired])
}

/** Tells the user that the vehicle looked at has left the account, and shows another. */
function useUnauthorizedVehicle() {
  const dispatch = useDispatch()
  const answered = answers.useValue()
  const componentId = useGlobalNavigationPropsComponentId()
  const name = useSelector(({authorization}: RootState) => authorization.removedVehicleDisplayName)
  useEffect(() => {
    if (isTelling || name === null) return
    dispatch(setRemovedVehicleDisplayName(null))
    tell({
      title: 'Oops',
      message: name
        ? `The vehicle, ${name}, you had selected is no longer available.`
        : 'The vehicle you had selected is no longer available.',
      leave: leaveScreensInTheEnd,
      goOn() {
        dispatch(setSelectedVehicleId(null))
        dispatch(reconstruct(DEFAULT_PATH))
      },
    })
  }, [answered, dispatch, componentId, name])
}

export const withUnauthorizedData = createWrapper('UnauthorizedDataContainer', ({children}) => {
  useGlobal401ResponseHandler()
  useUnauthorizedVehicle()
  return children
})
