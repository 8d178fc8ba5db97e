import {useEffect, useState} from 'react'

const NOTICED_AFTER = 300

/** Whether something goes on for so long that the user is to see it: what is over at once would only flicker. What
 * goes on from the start is seen from the start. */
export function useIsLasting(isOn: boolean): boolean {
  const [isNoticed, setIsNoticed] = useState(isOn)
  useEffect(() => {
    if (!isOn) return
    const timer = setTimeout(() => setIsNoticed(true), NOTICED_AFTER)
    return () => {
      clearTimeout(timer)
      setIsNoticed(false)
    }
  }, [isOn])
  return isOn && isNoticed
}
