import {useEffect, useRef, useState} from 'react'
import {Platform, View, type ViewInstance} from 'react-native'

import type {Coordinate} from '@/components/Map/map.types'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import type {Circle} from '@/state/fences/fence'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {CircleMap, type CircleMapHandle} from './CircleMap'
import {PlaceSearchForm} from './PlaceSearchForm'
import {SearchBar} from './SearchBar'

/** The space beside the circle, and that above and below it, which contains texts. */
const SIDE_MARGIN = 15
const TEXT_MARGIN = 65
const SMALLEST_ROOM = 30

interface CircleScreenProps {
  shape: Circle
  zoom: number
}

/** Lets the user set the centre and size of a geo-zone, by moving the map or by searching for a place. */
export function CircleScreen({shape, zoom}: CircleScreenProps) {
  const {bottom} = useSafeAreaInsets()
  const map = useRef<CircleMapHandle>(null)
  const [room, setRoom] = useState<number | null>(null)
  const [isSearching, setIsSearching] = useState(false)
  const searchBar = useRef<ViewInstance>(null)
  useEffect(() => {
    if (!isSearching || Platform.OS !== 'web') return
    const opener = searchBar.current
    // The focused field is removed with the form, so the keyboard's focus returns to what opened it.
    return () => opener?.focus()
  }, [isSearching])
  const show = (place: Coordinate) => {
    setIsSearching(false)
    map.current?.show(place)
  }
  return (
    <View style={{flex: 1}}>
      <View style={{flex: 1}} {...(isSearching && outOfReach)}>
        <SearchBar ref={searchBar} onPress={() => setIsSearching(true)} />
        <View
          style={{flex: 1}}
          onLayout={({nativeEvent: {layout}}) => {
            const across = layout.width / 2 - SIDE_MARGIN
            const up = (layout.height - bottom) / 2 - TEXT_MARGIN
            setRoom(Math.max(Math.min(across, up), SMALLEST_ROOM))
          }}
        >
          {room !== null && <CircleMap ref={map} shape={shape} zoom={zoom} room={room} />}
        </View>
      </View>
      {isSearching && <PlaceSearchForm onFind={show} onCancel={() => setIsSearching(false)} />}
    </View>
  )
}
