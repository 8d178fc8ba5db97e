import {useEffect, useRef, useState} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'

import {afterPress} from './afterPress'

const showInvalidNumber = () =>
  showAlert('Mobile Number Invalid', 'The number you entered is invalid, please try again.')

interface InvalidNumberAlertOptions {
  /** Shows the alert even if the screen has closed by then, for a number that is saved when the user leaves it. */
  isShownAfterwards?: boolean
}

/** Returns a function that reports an invalid number when its field is left. The alert waits until the press
 * that left the field is over: it may close the screen, and would be interrupted. */
export function useInvalidNumberAlert({isShownAfterwards = false}: InvalidNumberAlertOptions = {}) {
  const isScreenFocused = useIsScreenFocused()
  const [isDue, setIsDue] = useState(false)
  const isOwed = useRef(false)
  useEffect(() => {
    if (!isDue || !isScreenFocused) return
    return afterPress(() => {
      isOwed.current = false
      setIsDue(false)
      showInvalidNumber()
    })
  }, [isScreenFocused, isDue])
  useEffect(
    () => () => {
      if (isOwed.current) showInvalidNumber()
    },
    [],
  )
  return () => {
    isOwed.current = isShownAfterwards
    setIsDue(true)
  }
}
