import {createContext, useEffect, useState} from 'react'

import type {AwaitedViewProps} from '@/components/ServerData/AwaitedView'

/** At an ordinary start the map is there before anybody asks what it waits for. */
const PATIENCE = 1500

/** What the map waits for. */
export type Awaited = Pick<AwaitedViewProps, 'name' | 'fetch'>

/** Given while the vehicle on the map is only known from a list. */
export const AwaitedVehicleContext = createContext<Awaited | undefined>(undefined)

/** Whether the user is to be told of it. */
export function useIsLate({fetch}: Awaited) {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return isLate || fetch?.status === 'failed'
}
