import {useImperativeHandle, useRef, useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import MapView, {
  type Details,
  type MapPressEvent,
  type PoiClickEvent,
  PROVIDER_GOOGLE,
  type Region,
} from 'react-native-maps'
import Animated, {useAnimatedProps} from 'react-native-reanimated'

import {mapsKey} from '@/platform/buildConfig/mapsKey'
import {isAndroid, isIOS} from '@/platform/device/operatingSystem'

import {MissingMap} from './MissingMap'
import type {MapHandle, PlatformMapProps} from './map.types'
import {createZoomReader} from './phone/createZoomReader'

const AnimatedMapView = Animated.createAnimatedComponent(MapView)

function NativeMap({
  animatedProps,
  children,
  customMapStyle,
  initialCamera,
  mapPadding,
  mapType,
  onLayout,
  onMapLoaded,
  onMapReady,
  onPanDrag,
  onPress,
  onRegionChange,
  onRegionChangeComplete,
  onZoomChange,
  ref,
  rotateEnabled = false,
  showsTraffic = false,
  style,
}: PlatformMapProps) {
  const map = useRef<MapView>(null)
  const [isReady, setIsReady] = useState(false)
  useImperativeHandle(ref, () => createHandle(() => map.current), [])
  const [readZoom] = useState(createZoomReader)
  const tellZoom = ({longitudeDelta}: Region) => {
    if (!onZoomChange) return
    void readZoom(longitudeDelta, async () => {
      const camera = await map.current?.getCamera()
      if (camera?.zoom !== undefined) onZoomChange(camera.zoom)
    })
  }

  const nativeProps = useAnimatedProps(() => {
    if (!animatedProps || !isReady) return {}
    // Sent to the phone's own map, which has a shorter name for the zoom limit.
    const {maxZoomLevel: maxZoom, camera, ...rest} = animatedProps.get()
    return {
      ...rest,
      ...(maxZoom !== undefined && {maxZoom}),
      ...(camera ? {camera} : withoutCamera),
    }
  }, [animatedProps, isReady])

  return (
    <View style={style} onLayout={onLayout}>
      <AnimatedMapView
        ref={map}
        provider={PROVIDER_GOOGLE}
        googleRenderer="LEGACY"
        style={mapStyle(isReady)}
        initialCamera={initialCamera}
        mapType={mapType}
        // Each theme has its own style. In its dark mode, Android would make the map dark below the light one.
        userInterfaceStyle="light"
        customMapStyle={[...customMapStyle]}
        mapPadding={mapPadding}
        paddingAdjustmentBehavior="never"
        pitchEnabled={false}
        rotateEnabled={rotateEnabled}
        showsTraffic={showsTraffic}
        showsIndoors={false}
        showsCompass={false}
        toolbarEnabled={false}
        animatedProps={nativeProps}
        onMapReady={() => {
          setIsReady(true)
          onMapReady?.()
        }}
        onMapLoaded={onMapLoaded}
        onPress={({nativeEvent}: MapPressEvent) => {
          if (nativeEvent.action !== 'marker-press') onPress?.({coordinate: nativeEvent.coordinate})
        }}
        onPoiClick={({nativeEvent}: PoiClickEvent) =>
          onPress?.({coordinate: nativeEvent.coordinate})
        }
        onPanDrag={onPanDrag}
        onRegionChange={(region: Region, {isGesture = false}: Details) => {
          onRegionChange?.(region, {isGesture})
          tellZoom(region)
        }}
        onRegionChangeComplete={(region: Region, {isGesture = false}: Details) => {
          onRegionChangeComplete?.(region, {isGesture})
          tellZoom(region)
        }}
      >
        {children}
      </AnimatedMapView>
    </View>
  )
}

const KEY = `GOOGLE_API_KEY_${isIOS() ? 'IOS' : 'ANDROID'}`

/** Without a key, Android would end the application when it opens a map. */
const MapWithoutKey = (props: PlatformMapProps) => (
  <MissingMap {...props} reason={`this build has no ${KEY}.`} />
)

/** The map as phones draw it, without the user's map settings. */
export const PlatformMap = mapsKey ? NativeMap : MapWithoutKey

/** At every render, Android receives the last animated props again: the map would jump back to where it once
 * followed something. */
const withoutCamera: object = isAndroid() ? {camera: null} : {}

/** Android shows an empty map until its size has changed once. */
const mapStyle = (isReady: boolean): StyleProp<ViewStyle> => [
  StyleSheet.absoluteFill,
  isAndroid() && !isReady && {right: -1},
]

function createHandle(current: () => MapView | null): MapHandle {
  /** A closed map does not answer. */
  const ask = <Answer,>(question: (map: MapView) => Promise<Answer>) => {
    const map = current()
    return map ? question(map) : new Promise<Answer>(() => {})
  }
  return {
    getCamera: () =>
      ask(async map => {
        const {altitude = 0, zoom = 0, ...camera} = await map.getCamera()
        return {...camera, altitude, zoom}
      }),
    setCamera: camera => current()?.setCamera(camera),
    animateCamera: (camera, options) => current()?.animateCamera(camera, options),
    fitToCoordinates: (coordinates, options) =>
      current()?.fitToCoordinates([...coordinates], options),
    getMapBoundaries: () => ask(map => map.getMapBoundaries()),
    pointForCoordinate: coordinate => ask(map => map.pointForCoordinate(coordinate)),
  }
}
