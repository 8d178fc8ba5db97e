import {useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useOnReturn} from '@/platform/appState/useOnReturn'
import {location} from '@/platform/location/location'
import {askForLocationPermission} from '@/platform/location/locationServices'
import {Logger} from '@/platform/logger/Logger'
import {setAlwaysShowDeviceLocation} from '@/state/megaMap/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

/** Whether the map always shows the phone. The option is on while the user is asked for permission, and also
 * becomes active when he gives it in the phone's settings. */
export function usePhoneLocationOption() {
  const dispatch = useDispatch()
  const isStored = useSelector(({megaMap}: RootState) => megaMap.alwaysShowDeviceLocation)
  const [isOn, setIsOn] = useState(isStored)
  const question = useRef<Promise<boolean>>(undefined)
  const keep = (isWanted: boolean) => {
    question.current = undefined
    setIsOn(isWanted)
    dispatch(setAlwaysShowDeviceLocation(isWanted))
  }

  const isInFront = useIsScreenFocused()
  useOnReturn(() => {
    if (!isInFront) return
    location.readPermission().then(({status}) => {
      if (status === 'granted') keep(true)
    }, Logger.error)
  })

  return {
    isOn,
    toggle() {
      if (isOn) return keep(false)
      setIsOn(true)
      const asked = askForLocationPermission().catch((failure: unknown) => {
        Logger.error(failure)
        return false
      })
      question.current = asked
      // If the user has switched the option off meanwhile, it stays off.
      void asked.then(isAllowed => question.current === asked && keep(isAllowed))
    },
  }
}
