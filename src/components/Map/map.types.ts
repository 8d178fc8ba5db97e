import type {ReactNode, Ref} from 'react'
import type {LayoutChangeEvent, StyleProp, ViewStyle} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import type {MapType} from '@/state/map/actions'
import type {Coordinate} from '@/state/vehicles/vehicle'
import type {MapStyleRule} from '@/themes/mapStyles'

export type {Coordinate, MapType}

/** The result of `useDerivedValue` or `useSharedValue`. */
type AnimatedValue<Value> = Pick<SharedValue<Value>, 'get'>

/** From the top left corner of the map, in points. */
export interface MapPoint {
  x: number
  y: number
}

/** In points. */
export interface EdgePadding {
  top: number
  right: number
  bottom: number
  left: number
}

export interface MapCamera {
  center: Coordinate
  /** In the phones' scale: at 0 the world is 256 points wide, and each level doubles it. */
  zoom: number
  /** The direction at the top of the map, in degrees from north. */
  heading: number
  /** The tilt of the view, in degrees from straight down. */
  pitch: number
  altitude: number
}

export interface MapRegion extends Coordinate {
  latitudeDelta: number
  longitudeDelta: number
}

interface MapBoundaries {
  northEast: Coordinate
  southWest: Coordinate
}

/** Operations wait until the map is drawn. */
export interface MapHandle {
  getCamera(): Promise<MapCamera>
  /** Absent fields keep their value, here and in `animateCamera`. */
  setCamera(camera: Partial<MapCamera>): void
  animateCamera(camera: Partial<MapCamera>, options?: {duration?: number}): void
  /** Shows all coordinates. The edge padding is added to the map's own padding. */
  fitToCoordinates(
    coordinates: readonly Coordinate[],
    options?: {edgePadding?: EdgePadding; animated?: boolean},
  ): void
  getMapBoundaries(): Promise<MapBoundaries>
  pointForCoordinate(coordinate: Coordinate): Promise<MapPoint>
}

/** Props that an animation can change. */
export interface AnimatedMapProps {
  mapPadding?: EdgePadding
  maxZoomLevel?: number
  /** Absent: the camera stays where it is, and the user can move it. */
  camera?: MapCamera
}

export interface PlatformMapProps {
  ref?: Ref<MapHandle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  initialCamera: MapCamera
  mapType: MapType
  /** Style rules for the standard map. */
  customMapStyle: readonly MapStyleRule[]
  /** The covered edges of the map, which the camera's centre and fitted coordinates avoid. */
  mapPadding?: EdgePadding
  showsTraffic?: boolean
  /** Whether the user can rotate the map. */
  rotateEnabled?: boolean
  /** Applied without a render: `useDerivedValue(() => ({camera: …}))`. */
  animatedProps?: AnimatedValue<AnimatedMapProps>
  /** Called when the map accepts camera operations. */
  onMapReady?(): void
  /** Called when the map has been drawn with its content. */
  onMapLoaded?(): void
  onLayout?(event: LayoutChangeEvent): void
  /** Called for a press beside all markers. */
  onPress?(event: {coordinate: Coordinate}): void
  /** Called while the user moves the map with a finger. */
  onPanDrag?(): void
  onRegionChange?(region: MapRegion, details: {isGesture: boolean}): void
  onRegionChangeComplete?(region: MapRegion, details: {isGesture: boolean}): void
  onZoomChange?(zoom: number): void
}

export interface AnimatedMarkerProps {
  coordinate?: Coordinate
  rotation?: number
}

export interface MarkerHandle {
  showCallout(): void
}

export interface MarkerProps {
  ref?: Ref<MarkerHandle>
  /** The marker's content. A `Callout` in it opens when the marker is pressed. */
  children?: ReactNode
  coordinate: Coordinate
  /** How long the marker takes to move to another coordinate, in milliseconds. */
  coordinateAnimationDuration?: number
  /** The point of the content that lies on the coordinate, from 0 to 1; the middle by default. */
  anchor?: MapPoint
  /** Degrees clockwise. */
  rotation?: number
  zIndex?: number
  /** True while the content is moved from outside. Content that moves by itself calls `useMarkerDrawing`. */
  isMoving?: boolean
  accessibilityLabel?: string
  onPress?(event: {coordinate: Coordinate}): void
  /** Applied without a render, instead of the props with the same names. */
  animatedProps?: AnimatedValue<AnimatedMarkerProps>
}

export interface IconMarker {
  id: string
  coordinate: Coordinate
  /** The address of the picture. */
  uri: string
  /** Stays the same when others come and go, because a phone draws the marker anew for each change. */
  zIndex: number
}

export interface IconMarkersProps {
  /** In the order of their `zIndex`. */
  markers: readonly IconMarker[]
  /** The width and height of every picture in points, including the border. */
  size: number
  /** Separates round pictures where they overlap. */
  borderWidth?: number
  borderColor?: string
  coordinateAnimationDuration?: number
  onPress?(id: string): void
}

interface LineProps {
  strokeColor: string
  strokeWidth: number
  zIndex?: number
}

export interface PolylineProps extends LineProps {
  coordinates: readonly Coordinate[]
}

export interface PolylinesProps extends LineProps {
  paths: readonly (readonly Coordinate[])[]
}

interface AnimatedLineProps {
  coordinates: readonly Coordinate[]
  strokeColor: string
}

export interface AnimatedPolylineProps {
  strokeWidth: number
  line: AnimatedValue<AnimatedLineProps>
}

interface AreaProps {
  fillColor: string
  strokeColor: string
  strokeWidth?: number
  zIndex?: number
}

export interface PolygonProps extends AreaProps {
  /** The first one is not repeated at the end. */
  coordinates: readonly Coordinate[]
  onPress?(event: {coordinate: Coordinate}): void
}

export interface CircleProps extends AreaProps {
  center: Coordinate
  /** Metres. */
  radius: number
}

export interface CalloutProps {
  children: ReactNode
  /** A press anywhere on it. */
  onPress?(): void
}

export interface CalloutPressableProps {
  children: ReactNode
  onPress(): void
  style?: StyleProp<ViewStyle>
}
