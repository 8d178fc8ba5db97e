import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useAnimatedReaction, useDerivedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useStore} from 'react-redux'

import {FollowButton} from '@/components/FollowButton/FollowButton'
import {Beside} from '@/components/Layout/Beside'
import {RoundedContainerWithShadowView} from '@/components/Layout/RoundedContainerWithShadowView'
import {useSharedState} from '@/components/Motion/useSharedState'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

import type {CameraTarget} from '../camera/nextCamera'
import {VEHICLES_MAP_BUTTON_WIDTH} from '../map/sizes'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useMapTrip, useMapTripId} from '../selection'
import {useIsUnselectedTripMode} from '../trips/tripsSheetProps'
import {WithVehiclePosition} from './FadingView'
import {chooseTargets, findLostTarget, followTargets} from './followTargets'
import {MapHint, type MapHintHandle} from './MapHint'
import {useFollow} from './useFollow'

interface FollowButtonsProps {
  areCardsOnTop: boolean
  areInRow: boolean
}

/** The buttons with which the camera follows something. When it has just stopped, a hint explains how to get
 * back. */
export function FollowButtons({areCardsOnTop, areInRow}: FollowButtonsProps) {
  const targets = useTargets(areCardsOnTop)
  const {animatedCamera} = useVehiclesMapViewContext()
  const followed = useSharedState(useDerivedValue(() => animatedCamera.get().target))
  const follow = useFollow()
  const {forget, hideAll, keepHandle} = useHints()
  const hasShownVehicles = useRef(false)

  const press = (target: CameraTarget) => {
    follow[target]()
    hideAll()
    // A user who sees all vehicles for the first time does not know yet how to get back to them.
    const isFirstLook = target === 'vehicles' && !hasShownVehicles.current
    if (isFirstLook) hasShownVehicles.current = true
    else forget(target)
  }

  if (targets.length === 0) return null
  const Group = areCardsOnTop ? WithVehiclePosition : View
  return (
    <Group style={styles.letThrough}>
      <RoundedContainerWithShadowView style={[styles.group, areInRow && styles.row]}>
        {targets.map(target => (
          <FollowButton
            key={target}
            label={followTargets[target].label}
            icon={followTargets[target].icon}
            isFollowed={followed === target}
            onPress={() => press(target)}
          />
        ))}
      </RoundedContainerWithShadowView>
      <Beside side="left">
        {targets.map(target => (
          <View key={target} style={[styles.hint, areInRow && styles.inOnePlace]}>
            <MapHint
              ref={handle => keepHandle(target, handle)}
              pointsTo="right"
              onPress={() => forget(target)}
            >
              {followTargets[target].hint}
            </MapHint>
          </View>
        ))}
      </Beside>
    </Group>
  )
}

function useTargets(areCardsOnTop: boolean) {
  const locatedVehicles = useSelector(
    (state: RootState) => getSortedVehiclesList(state).filter(({coordinate}) => coordinate).length,
  )
  return chooseTargets({
    areCardsOnTop,
    hasTrip: useMapTripId() !== undefined,
    isTripInProgress: useMapTrip()?.inProgress === true,
    isUnselectedTripMode: useIsUnselectedTripMode(),
    locatedVehicles,
  })
}

/** Each hint appears until the user has followed it once. */
function useHints() {
  const {dispatch, getState} = useStore<RootState>()
  const {animatedCamera, animatedShowDeviceLocation} = useVehiclesMapViewContext()
  const handles = useRef<Partial<Record<CameraTarget, MapHintHandle | null>>>({})
  const isWanted = (target: CameraTarget) => getState().map[followTargets[target].hintFlag]

  const show = useLatestCallback((target: CameraTarget) => {
    if (isWanted(target)) handles.current[target]?.show()
  })
  useAnimatedReaction(
    () => animatedCamera.get(),
    (camera, before) => {
      const lost = findLostTarget(before, camera, animatedShowDeviceLocation.get())
      if (lost) scheduleOnRN(show, lost)
    },
  )
  return {
    keepHandle(target: CameraTarget, handle: MapHintHandle | null) {
      handles.current[target] = handle
    },
    hideAll() {
      for (const handle of Object.values(handles.current)) handle?.hide()
    },
    forget(target: CameraTarget) {
      if (isWanted(target)) dispatch(followTargets[target].setHintFlag(false))
    },
  }
}

const styles = StyleSheet.create({
  letThrough: {pointerEvents: 'box-none'},
  group: {gap: StyleSheet.hairlineWidth},
  row: {flexDirection: 'row'},
  hint: {
    width: 150,
    height: VEHICLES_MAP_BUTTON_WIDTH,
    alignItems: 'flex-end',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  // Only one hint is shown at a time.
  inOnePlace: {position: 'absolute', right: 0},
})
