import {useCallback, useEffect, useMemo, useRef, useState} from 'react'
import {Text as PlainText, StyleSheet, View} from 'react-native'
import {
  Easing,
  useDerivedValue,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import {useDispatch} from 'react-redux'

import {Button} from '@/components/Button/Button'
import {CircleMarker} from '@/components/CircleMarker/CircleMarker'
import {AnimatedPolyline} from '@/components/Map/AnimatedPolyline'
import {Circle} from '@/components/Map/Circle'
import {degreesToDirection} from '@/components/Map/degreesToDirection'
import {IconMarkers} from '@/components/Map/IconMarkers'
import {MapView} from '@/components/Map/MapView'
import {Marker} from '@/components/Map/Marker'
import type {Coordinate, IconMarker, MapCamera, MapHandle} from '@/components/Map/map.types'
import {Polygon} from '@/components/Map/Polygon'
import {Polyline} from '@/components/Map/Polyline'
import {MapViewCallout, MapViewCalloutTitleText} from '@/components/MapViewCallout/MapViewCallout'
import {Text} from '@/components/Text/Text'
import {setPreferredTripMapType} from '@/state/map/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

const CENTER = {latitude: 41.88, longitude: -87.65}
const CAMERA: MapCamera = {center: CENTER, zoom: 16, heading: 0, pitch: 0, altitude: 0}
const BAND_COLORS = ['#1b9e5a', '#8bc34a', '#f5c518', '#f28c28', '#e0402f']

const near = (east: number, north: number): Coordinate => ({
  latitude: CENTER.latitude + north / 100,
  longitude: CENTER.longitude + east / 75,
})

const trip = BAND_COLORS.map((color, part) => ({
  color,
  coordinates: Array.from({length: 40}, (_, step) => {
    const way = part + step / 39
    return near(-0.9 + way * 0.4, 0.35 * Math.sin(way * 1.3) - 0.3)
  }),
}))

const dot = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="90" height="90"><circle cx="45" cy="45" r="38" fill="${color}" stroke="#fff" stroke-width="7"/></svg>`,
  )}`
const pictures = ['#1f69f2', '#7f02d9', '#0f9d8a', '#d2448c'].map(dot)

const createFleet = (count: number, tick: number): IconMarker[] =>
  Array.from({length: count}, (_, index) => {
    const turn = index * 2.399 + tick * 0.02
    const away = 0.15 + 0.11 * Math.sqrt(index)
    return {
      id: String(index),
      coordinate: near(away * Math.cos(turn), away * Math.sin(turn)),
      uri: pictures[index % pictures.length] ?? '',
      zIndex: index,
    }
  })

/** The live map in small: a vehicle that glides with the camera behind it, others that report now and then, a
 * trip, a geo-zone and a place with a callout. */
export function MapExhibit() {
  const theme = useTheme()
  const dispatch = useDispatch()
  const mapType = useSelector((state: RootState) => state.map.preferredTripMapType)
  const map = useRef<MapHandle>(null)
  const [isFollowing, setIsFollowing] = useState(true)
  const [traffic, setTraffic] = useState(false)
  const [news, setNews] = useState('')
  const [areaPresses, setAreaPresses] = useState(0)
  const [fleetIndex, setFleetIndex] = useState(0)
  const [tick, setTick] = useState(0)
  const way = useSharedValue(0)

  useEffect(() => {
    way.set(withRepeat(withTiming(2 * Math.PI, {duration: 120_000, easing: Easing.linear}), -1))
    const reports = setInterval(() => setTick(count => count + 1), 1000)
    return () => clearInterval(reports)
  }, [way])

  const place = useDerivedValue(() => ({
    latitude: CENTER.latitude + 0.004 * Math.sin(way.get()),
    longitude: CENTER.longitude + 0.006 * Math.cos(way.get()),
  }))
  const vehicle = useDerivedValue(() => ({coordinate: place.get()}))
  const followed = useDerivedValue(
    () => ({
      mapPadding: {top: 60, right: 0, bottom: 120, left: 0},
      ...(isFollowing && {camera: {...CAMERA, center: place.get()}}),
    }),
    [isFollowing, place],
  )
  const tail = useDerivedValue(() => ({
    coordinates: [CENTER, place.get()],
    strokeColor: '#1f69f2',
  }))
  const pressArea = useCallback(() => setAreaPresses(count => count + 1), [])
  const fleet = useMemo(() => createFleet(FLEETS[fleetIndex] ?? 0, tick), [fleetIndex, tick])

  return (
    <View style={StyleSheet.absoluteFill}>
      <MapView
        ref={map}
        style={StyleSheet.absoluteFill}
        initialCamera={CAMERA}
        animatedProps={followed}
        showsTraffic={traffic}
        onPress={({coordinate}) => setNews(`Map ${describe(coordinate)}`)}
        onRegionChange={(_region, {isGesture}) => isGesture && setIsFollowing(false)}
        onZoomChange={zoom => setNews(`Zoom ${zoom.toFixed(2)}`)}
      >
        {trip.map(({color, coordinates}) => (
          <Polyline key={color} coordinates={coordinates} strokeColor={color} strokeWidth={4} />
        ))}
        <Polygon
          coordinates={[near(0.5, 0.2), near(0.9, 0.25), near(0.85, 0.55), near(0.45, 0.5)]}
          fillColor={`${theme['generic/blue']}33`}
          strokeColor={theme['generic/blue']}
          onPress={pressArea}
        />
        <Circle
          center={near(-0.4, 0.4)}
          radius={150}
          fillColor={`${theme['generic/green']}33`}
          strokeColor={theme['generic/green']}
        />
        <AnimatedPolyline line={tail} strokeWidth={4} />
        <IconMarkers
          markers={fleet}
          size={30}
          coordinateAnimationDuration={250}
          onPress={id => setNews(`Vehicle ${id}`)}
        />
        <CircleMarker
          coordinate={near(-0.1, 0.15)}
          accessibilityLabel="Trip start"
          style={{backgroundColor: theme['generic/red']}}
        >
          <MapViewCallout>
            <MapViewCalloutTitleText>Trip Start</MapViewCalloutTitleText>
            <Text style={{fontSize: 12}}>Direction: {degreesToDirection(225)}</Text>
          </MapViewCallout>
        </CircleMarker>
        <Marker
          coordinate={CENTER}
          animatedProps={vehicle}
          zIndex={1000}
          onPress={() => setIsFollowing(true)}
        >
          <View style={[styles.vehicle, {borderColor: theme['generic/white']}]}>
            <PlainText style={{color: 'white', fontWeight: 'bold'}}>1</PlainText>
          </View>
        </Marker>
      </MapView>
      <View style={[styles.news, {backgroundColor: theme['surface/card-map']}]}>
        <Text role="status">{news}</Text>
        <Text>Area pressed {areaPresses} times</Text>
      </View>
      <View style={styles.buttons}>
        <Button onPress={() => setIsFollowing(!isFollowing)}>
          {isFollowing ? 'Release' : 'Follow'}
        </Button>
        <Button
          onPress={() => {
            setIsFollowing(false)
            map.current?.fitToCoordinates(trip.flatMap(({coordinates}) => coordinates))
          }}
        >
          Trip
        </Button>
        <Button onPress={() => setTraffic(!traffic)}>Traffic</Button>
        <Button onPress={() => dispatch(setPreferredTripMapType(nextTypes[mapType]))}>
          {mapType}
        </Button>
        <Button onPress={() => setFleetIndex((fleetIndex + 1) % FLEETS.length)}>
          {FLEETS[fleetIndex]} others
        </Button>
      </View>
    </View>
  )
}

const FLEETS = [20, 100, 1000, 0]
const nextTypes = {standard: 'satellite', satellite: 'hybrid', hybrid: 'standard'} as const

const describe = ({latitude, longitude}: Coordinate) =>
  `${latitude.toFixed(5)} ${longitude.toFixed(5)}`

const styles = StyleSheet.create({
  news: {position: 'absolute', top: 10, left: 10, padding: 8, borderRadius: 8},
  buttons: {
    position: 'absolute',
    bottom: 20,
    left: 16,
    right: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
  },
  vehicle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 3,
    backgroundColor: '#1f69f2',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
