import {useEffect, useState} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'

/** In milliseconds. */
const LENGTH_OF_A_PRESS = 250

/** Gives the way to tell that the number in a field that was just left is none. The press that left the field comes
 * first: it may close the screen, and an alert in the middle of it would take its end away. */
export function useInvalidNumberAlert() {
  const isScreenFocused = useIsScreenFocused()
  const [isToBeTold, setIsToBeTold] = useState(false)
  useEffect(() => {
    if (!isToBeTold || !isScreenFocused) return
    const timer = setTimeout(() => {
      setIsToBeTold(false)
      showAlert('Mobile Number Invalid', 'The number you entered is invalid, please try again.')
    }, LENGTH_OF_A_PRESS)
    return () => clearTimeout(timer)
  }, [isScreenFocused, isToBeTold])
  return () => setIsToBeTold(true)
}
