import {createContext, type ReactNode, useContext, useEffect, useMemo, useState} from 'react'
import {
  Dimensions,
  type ScaledSize,
  useWindowDimensions as usePlatformWindowDimensions,
} from 'react-native'

import {appState} from '@/platform/appState/appState'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'
import {useNavigationBarHeight} from '@/platform/safeArea/safeArea'

const WindowDimensionsContext = createContext<ScaledSize>(Dimensions.get('window'))

/** The size of the window for the layout of screens, without the system's own bar at its lower edge. */
export const useWindowDimensions = () => useContext(WindowDimensionsContext)

export const isIPad = () => isIOS() && deviceInformation.isTablet

export function WindowDimensionsProvider({children}: {children: ReactNode}) {
  const window = usePlatformWindowDimensions()
  const barHeight = useNavigationBarHeight()
  const current = useMemo(
    () => ({...window, height: window.height - barHeight}),
    [window, barHeight],
  )
  const [taken, setTaken] = useState(current)
  // An iPad that goes to the background draws the application in several sizes to take pictures of it. Laying
  // out all screens for each size would lose what the user had open.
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
