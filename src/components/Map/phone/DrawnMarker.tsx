import {once} from 'es-toolkit'
import {
  type ComponentProps,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import {StyleSheet, View} from 'react-native'
import {MapMarker} from 'react-native-maps'
import Animated from 'react-native-reanimated'

import {isAndroid, isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

import type {MarkerHandle} from '../map.types'
import {DrawMarkerContext} from '../markerDrawing'

const AnimatedMapMarker = Animated.createAnimatedComponent(MapMarker)

/** In milliseconds: the time between two pictures of moving content on Android. */
const FRAME = 40

interface DrawnMarkerProps
  extends Omit<ComponentProps<typeof AnimatedMapMarker>, 'children' | 'ref' | 'tracksViewChanges'> {
  ref?: Ref<MarkerHandle>
  children?: ReactNode
  isMoving?: boolean
}

/** Keeps the phone's picture of a marker up to date with its content. Android gives the picture the size of the
 * first view in the marker, and drops views that only hold others: so the first view is one with the marker's
 * size. */
export function DrawnMarker({children, isMoving = false, ref, ...props}: DrawnMarkerProps) {
  const marker = useRef<MapMarker>(null)
  useImperativeHandle(ref, () => ({showCallout: () => marker.current?.showCallout()}))
  const theme = useTheme()
  const [movements, setMovements] = useState(0)
  const redraw = useCallback(() => marker.current?.redraw(), [])
  const draw = useCallback(
    (duration: number) => {
      if (duration === 0) {
        redraw()
        return
      }
      setMovements(count => count + 1)
      const end = once(() => setMovements(count => count - 1))
      const timer = duration < Number.POSITIVE_INFINITY ? setTimeout(end, duration) : undefined
      return () => {
        clearTimeout(timer)
        end()
      }
    },
    [redraw],
  )
  const isDrawnSteadily = isMoving || movements > 0
  useEffect(redraw, [children, isDrawnSteadily, redraw, theme])
  useEffect(() => {
    if (!isDrawnSteadily || isIOS()) return
    const frames = setInterval(redraw, FRAME)
    return () => clearInterval(frames)
  }, [isDrawnSteadily, redraw])

  return (
    <DrawMarkerContext value={draw}>
      <AnimatedMapMarker
        {...props}
        ref={marker}
        // Android stops this by itself before anything has moved, and never resumes it.
        tracksViewChanges={isDrawnSteadily && !isAndroid()}
      >
        {isAndroid() && <View collapsable={false} style={StyleSheet.absoluteFill} />}
        {children}
      </AnimatedMapMarker>
    </DrawMarkerContext>
  )
}
