import {createContext, useEffect, useState} from 'react'

import type {AwaitedViewProps} from '@/components/ServerData/AwaitedView'

/** In milliseconds. At a normal start, the map is there before the user wonders what is loading. */
const PATIENCE = 1500

/** What the map waits for. */
export type AwaitedData = Pick<AwaitedViewProps, 'name' | 'fetch'>

/** Provided while the vehicle on the map is only known from a list. */
export const AwaitedVehicleContext = createContext<AwaitedData | undefined>(undefined)

/** Whether loading takes so long that the user should be told what is missing. */
export function useIsLate({fetch}: AwaitedData) {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return isLate || fetch?.status === 'failed'
}
