import {useLayoutEffect, useRef} from 'react'
import {useDispatch} from 'react-redux'

import {useIsScreenInUse} from '@/components/ServerData/useFetch'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {type ChangeAction, whenRefused} from '@/state/requests/change'

/** Sends the change of a switch in a list. If it is refused, the switch moves back, and the user gets an alert
 * if he has left the list. */
export function useSwitchInList() {
  const dispatch = useDispatch()
  const isOnShow = useRef(false)
  const isInUse = useIsScreenInUse()
  useLayoutEffect(() => {
    isOnShow.current = isInUse
    return () => {
      isOnShow.current = false
    }
  }, [isInUse])

  return (change: ChangeAction, refusal: string) =>
    dispatch(
      whenRefused(change, (_, responseError) => {
        if (!isOnShow.current) showConditionalVehicleErrorAlert({responseError, message: refusal})
      }),
    )
}
