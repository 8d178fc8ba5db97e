import {useEffect, useState} from 'react'

import {TIME_TO_SEE} from './timeToSee'

/** Whether the component has been there long enough to be seen. A press before that was meant for what lay there. */
export function useCouldBeSeen(): boolean {
  const [couldBeSeen, setCouldBeSeen] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setCouldBeSeen(true), TIME_TO_SEE)
    return () => clearTimeout(timer)
  }, [])
  return couldBeSeen
}
