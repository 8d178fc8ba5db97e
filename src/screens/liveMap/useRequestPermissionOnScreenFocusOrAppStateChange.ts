import {useDispatch} from 'react-redux'

import {requestPermission} from '@/state/firebaseMessaging/actions'

import {useOnArrival} from './useOnArrival'

/** Asks for the permission for push messages once the user has come to the map. */
export function useRequestPermissionOnScreenFocusOrAppStateChange() {
  const dispatch = useDispatch()
  useOnArrival(() => dispatch(requestPermission()))
}
