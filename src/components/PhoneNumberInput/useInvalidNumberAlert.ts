import {useEffect, useRef, useState} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'

import {afterPress} from './afterPress'

const tell = () =>
  showAlert('Mobile Number Invalid', 'The number you entered is invalid, please try again.')

interface InvalidNumberAlertOptions {
  /** Also when the screen has gone by then: for a number that is saved by leaving it. */
  isToldAfterwards?: boolean
}

/** Gives the way to tell that the number in a field that was just left is none. The press that left the field comes
 * first: it may close the screen, and an alert in the middle of it would take its end away. */
export function useInvalidNumberAlert({isToldAfterwards = false}: InvalidNumberAlertOptions = {}) {
  const isScreenFocused = useIsScreenFocused()
  const [isToBeTold, setIsToBeTold] = useState(false)
  const isOwed = useRef(false)
  useEffect(() => {
    if (!isToBeTold || !isScreenFocused) return
    return afterPress(() => {
      isOwed.current = false
      setIsToBeTold(false)
      tell()
    })
  }, [isScreenFocused, isToBeTold])
  useEffect(
    () => () => {
      if (isOwed.current) tell()
    },
    [],
  )
  return () => {
    isOwed.current = isToldAfterwards
    setIsToBeTold(true)
  }
}
