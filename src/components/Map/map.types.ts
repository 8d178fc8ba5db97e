import type {ReactNode, Ref} from 'react'
import type {LayoutChangeEvent, StyleProp, ViewStyle} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import type {MapType} from '@/state/map/actions'
import type {Coordinate} from '@/state/vehicles/vehicle'
import type {MapStyleRule} from '@/themes/mapStyles'

export type {Coordinate, MapType}

/** What `useDerivedValue` and `useSharedValue` give. */
type AnimatedValue<Value> = Pick<SharedValue<Value>, 'get'>

/** From the top left corner of the map, in points. */
export interface MapPoint {
  x: number
  y: number
}

/** Points at each side. */
export interface EdgePadding {
  top: number
  right: number
  bottom: number
  left: number
}

export interface MapCamera {
  center: Coordinate
  /** The phones' scale: at 0 the world is 256 points wide, and each level doubles it. */
  zoom: number
  /** Degrees from north that point up. */
  heading: number
  /** Degrees from straight down. */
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

/** What is asked before the map has been drawn is done as soon as it has. */
export interface MapHandle {
  getCamera(): Promise<MapCamera>
  /** What the camera does not name stays as it is, here and in `animateCamera`. */
  setCamera(camera: Partial<MapCamera>): void
  animateCamera(camera: Partial<MapCamera>, options?: {duration?: number}): void
  /** Shows all coordinates, with room around them besides the map's own padding. */
  fitToCoordinates(
    coordinates: readonly Coordinate[],
    options?: {edgePadding?: EdgePadding; animated?: boolean},
  ): void
  getMapBoundaries(): Promise<MapBoundaries>
  pointForCoordinate(coordinate: Coordinate): Promise<MapPoint>
  coordinateForPoint(point: MapPoint): Promise<Coordinate>
}

/** What can follow an animation. */
export interface AnimatedMapProps {
  mapPadding?: EdgePadding
  maxZoomLevel?: number
  /** Absent: the camera stays where it is, and is the user's. */
  camera?: MapCamera
}

export interface PlatformMapProps {
  ref?: Ref<MapHandle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  initialCamera: MapCamera
  mapType: MapType
  /** Rules for the standard type. */
  customMapStyle: readonly MapStyleRule[]
  /** What the camera's centre and every fit keep free of. */
  mapPadding?: EdgePadding
  maxZoomLevel?: number
  showsTraffic?: boolean
  /** Lets the user turn the map. */
  rotateEnabled?: boolean
  /** Applied without a render: `useDerivedValue(() => ({camera: …}))`. */
  animatedProps?: AnimatedValue<AnimatedMapProps>
  /** The map takes camera operations. */
  onMapReady?(): void
  /** The map has been drawn with all that it shows. */
  onMapLoaded?(): void
  onLayout?(event: LayoutChangeEvent): void
  /** A press beside all markers. */
  onPress?(event: {coordinate: Coordinate}): void
  /** The user moves the map with a finger. */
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
  hideCallout(): void
}

export interface MarkerProps {
  ref?: Ref<MarkerHandle>
  /** What is drawn; a `Callout` among it opens when the marker is pressed. */
  children?: ReactNode
  coordinate: Coordinate
  /** The milliseconds in which the marker goes to another coordinate. */
  coordinateAnimationDuration?: number
  /** The part of the content that stands on the coordinate, from 0 to 1; its middle unless given. */
  anchor?: MapPoint
  /** Degrees clockwise. */
  rotation?: number
  zIndex?: number
  opacity?: number
  /** Something in it is moved from outside. What moves by itself says so with `useMarkerDrawing`. */
  isMoving?: boolean
  accessibilityLabel?: string
  onPress?(event: {coordinate: Coordinate}): void
  /** Applied without a render, in place of the props of the same names. */
  animatedProps?: AnimatedValue<AnimatedMarkerProps>
}

export interface IconMarker {
  id: string
  coordinate: Coordinate
  /** The address of the picture. */
  uri: string
}

export interface IconMarkersProps {
  /** The last one lies on top. */
  markers: readonly IconMarker[]
  /** The width and height of every picture, in points, with its border. */
  size: number
  /** Sets round pictures off from each other where they overlap. */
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
