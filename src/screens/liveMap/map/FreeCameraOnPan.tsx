import {type ReactNode, useMemo} from 'react'
import {StyleSheet, View} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import {useSharedValue} from 'react-native-reanimated'

import {isIOS} from '@/platform/device/operatingSystem'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** In points: a finger that trembles on a marker must not free the camera. */
const SHORTEST_PAN = 8

/** Lets the user move a map that follows a vehicle, as soon as his finger moves. iOS reports the movement too
 * late: by then the next frame has set the camera again and ended the gesture. */
export const FreeCameraOnPan = ({children}: {children: ReactNode}) =>
  isIOS() ? <PanDetector>{children}</PanDetector> : children

function PanDetector({children}: {children: ReactNode}) {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const {report} = useVehiclesMapViewContext()
  const start = useSharedValue({x: 0, y: 0})
  const pan = useMemo(
    () =>
      // Only watches the finger and never activates, so that the map keeps the gesture.
      Gesture.Manual()
        .onTouchesDown(({allTouches: [finger]}) => {
          if (finger) start.set({x: finger.x, y: finger.y})
        })
        .onTouchesMove(({allTouches: [finger]}) => {
          if (!finger || !animatedCurrentVehicle.get()?.isRunning) return
          const {x, y} = start.get()
          if (Math.hypot(finger.x - x, finger.y - y) > SHORTEST_PAN) report({name: 'mapDragged'})
        }),
    [animatedCurrentVehicle, report, start],
  )
  return (
    <GestureDetector gesture={pan}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </GestureDetector>
  )
}
