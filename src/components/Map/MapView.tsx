import {type Ref, useCallback, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'

import {LoadingView} from '@/components/Loading/LoadingView'
import {defaultEase} from '@/components/Motion/easings'
import {appState} from '@/platform/appState/appState'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import type {MapCamera, MapHandle, PlatformMapProps} from './map.types'
import {PlatformMap} from './PlatformMap'

const FADE_IN = {duration: 200, easing: defaultEase}

/** The camera of maps that have no vehicle or place to show yet. */
export const USA_CAMERA: MapCamera = {
  center: {latitude: 39.828175, longitude: -98.5795},
  zoom: 4,
  pitch: 0,
  heading: 0,
  altitude: 0,
}

export interface MapViewProps extends Partial<PlatformMapProps> {
  ref?: Ref<MapHandle>
  /** Only the first value is used. */
  initialCamera?: MapCamera
  /** Covers what the map shows with a spinner. */
  isLoading?: boolean
}

/** The map of all screens, in the type that the user has chosen and the colours of the theme. */
export function MapView({
  initialCamera = USA_CAMERA,
  isLoading = false,
  onMapReady,
  style,
  ...props
}: MapViewProps) {
  const theme = useTheme()
  const mapType = useSelector((state: RootState) => state.map.preferredTripMapType)
  const [firstCamera] = useState(initialCamera)
  const {fadeIn, fadeStyle} = useFade()
  return (
    <View style={style} onLayout={props.onLayout}>
      <Animated.View style={[StyleSheet.absoluteFill, fadeStyle]}>
        <PlatformMap
          mapType={mapType}
          customMapStyle={theme.map}
          {...props}
          initialCamera={firstCamera}
          style={StyleSheet.absoluteFill}
          onMapReady={() => {
            fadeIn()
            onMapReady?.()
          }}
        />
      </Animated.View>
      {isLoading && (
        <LoadingView
          style={[styles.loading, {backgroundColor: theme['background/screen']}, props.mapPadding]}
        />
      )}
    </View>
  )
}

/** Hides the map until it is drawn, and while the application is in the background: on return, a phone first
 * draws the map's old state. */
function useFade() {
  const opacity = useSharedValue(0)
  const fadeIn = useCallback(() => {
    opacity.set(withTiming(1, FADE_IN))
  }, [opacity])
  useEffect(
    () =>
      appState.onChange(state => {
        if (state === 'active') fadeIn()
        if (state === 'background') opacity.set(0)
      }),
    [fadeIn, opacity],
  )
  const fadeStyle = useAnimatedStyle(() => ({opacity: opacity.get()}))
  return {fadeIn, fadeStyle}
}

const styles = StyleSheet.create({
  loading: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
})
