import {useEffect, useState} from 'react'

const NOTICED_AFTER = 300

/** Delays `isOn` so that something short does not flicker. If it is on from the first render, it is true at
 * once. */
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
