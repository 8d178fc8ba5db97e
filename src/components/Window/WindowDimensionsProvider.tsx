import {createContext, type ReactNode, useContext, useEffect, useState} from 'react'
import {
  Dimensions,
  type ScaledSize,
  useWindowDimensions as usePlatformWindowDimensions,
} from 'react-native'

import {appState} from '@/platform/appState/appState'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'

const WindowDimensionsContext = createContext<ScaledSize>(Dimensions.get('window'))

/** The size of the application's window, as its screens are to be laid out. */
export const useWindowDimensions = () => useContext(WindowDimensionsContext)

export const isIPad = () => isIOS() && deviceInformation.isTablet

export function WindowDimensionsProvider({children}: {children: ReactNode}) {
  const current = usePlatformWindowDimensions()
  const [taken, setTaken] = useState(current)
  // An iPad that goes to the background draws the application in several sizes, to have pictures of
  // it: laying out all screens for each of them would throw away what the user had before them.
  useEffect(() => {
    if (!isIPad()) return
    const take = () => {
      if (appState.current() === 'active') setTaken(current)
    }
    take()
    return appState.onChange(take)
  }, [current])

  return (
    <WindowDimensionsContext value={isIPad() ? taken : current}>{children}</WindowDimensionsContext>
  )
}
