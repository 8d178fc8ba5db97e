import {isEqual} from 'es-toolkit'
import {type ReactElement, useCallback, useEffect, useLayoutEffect, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {
  type NavigationConstants,
  NavigationConstantsContext,
  unknownNavigationConstants,
} from '@/navigation/context/useNavigationConstants'
import {useNavigationOptions} from '@/navigation/context/useNavigationOptions'
import type {HostConstants} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {overlayConstants, screenConstants} from './navigationConstants'

/** Screens read their constants while they first draw, to place what will never be placed again. So a
 * component waits until they are known. */
function useHostConstants() {
  const [constants, setConstants] = useState(unknownNavigationConstants)
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])

  const update = useCallback((compute: (host: HostConstants) => NavigationConstants) => {
    screenHost.constants().then(
      host => {
        if (!isMounted.current) return
        const next = compute(host)
        setConstants(known =>
          known !== unknownNavigationConstants && isEqual(known, next) ? known : next,
        )
      },
      // The heights of before still stand; the next layout asks again.
      () => {},
    )
  }, [])
  return [constants, update] as const
}

const provide = (constants: NavigationConstants, children: ReactElement) => (
  <NavigationConstantsContext value={constants}>
    {constants !== unknownNavigationConstants && children}
  </NavigationConstantsContext>
)

export const withNavigationConstants = createWrapper(
  'NavigationConstantsContainer',
  ({children}) => {
    const [constants, update] = useHostConstants()
    const options = useNavigationOptions()
    const {height: windowHeight} = useWindowDimensions()
    const componentId = useHostComponentId()
    const area = useRef<View>(null)
    const [layout, setLayout] = useState<{height: number} | null>(null)

    // The first layout event comes a moment after the first picture, which would show nothing.
    useLayoutEffect(() => {
      area.current?.measure((_x, _y, _width, height) => setLayout({height}))
    }, [])
    // When the window is turned, the screen often has its new height before the window tells its own.
    useLayoutEffect(() => {
      if (!layout) return
      update(host => screenConstants(host, {windowHeight, screenHeight: layout.height}, options))
    }, [layout, options, update, windowHeight])

    return (
      <>
        <View
          ref={area}
          testID={componentId}
          style={[StyleSheet.absoluteFill, styles.untouchable]}
          onLayout={({nativeEvent}) => setLayout(nativeEvent.layout)}
        />
        {provide(constants, children)}
      </>
    )
  },
)

export const withNavigationConstantsForOverlays = createWrapper(
  'NavigationConstantsForOverlaysProviderContainer',
  ({children}) => {
    const [constants, update] = useHostConstants()
    const options = useNavigationOptions()
    const {height: windowHeight} = useWindowDimensions()
    useLayoutEffect(
      () => update(host => overlayConstants(host, windowHeight, options)),
      [update, windowHeight, options],
    )
    return provide(constants, children)
  },
)

export const withNavigationConstantsForComponents = createWrapper(
  'NavigationConstantsForComponentsProviderContainer',
  ({children}) => {
    const [constants, update] = useHostConstants()
    useLayoutEffect(
      () => update(host => ({...host, screenTopOffset: 0, occupiableScreenHeight: 0})),
      [update],
    )
    return provide(constants, children)
  },
)

const styles = StyleSheet.create({untouchable: {pointerEvents: 'none'}})
