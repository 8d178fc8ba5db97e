import {useEffect, useRef, useState} from 'react'
import {Platform, View} from 'react-native'
import type {Coordinate} from '@/components/Map/map.types'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import type {Circle} from '@/state/fences/fence'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {CircleMap, type CircleMapHandle} from './CircleMap'
import {PlaceSearchForm} from './PlaceSearchForm'
import {SearchBar} from './SearchBar'

/** To each side of the circle, and above and below it, where texts stand. */
const SIDE_MARGIN = 15
const TEXT_MARGIN = 65
const SMALLEST_ROOM = 30

interface CircleScreenProps {
  shape: Circle
  zoom: number
}

/** Places a circle, by moving the map beneath it or by searching. */
export function CircleScreen({shape, zoom}: CircleScreenProps) {
  const {bottom} = useSafeAreaInsets()
  const map = useRef<CircleMapHandle>(null)
  const [room, setRoom] = useState<number | null>(null)
  const [isSearching, setIsSearching] = useState(false)
  const searchBar = useRef<View>(null)
  useEffect(() => {
    if (!isSearching || Platform.OS !== 'web') return
    const opener = searchBar.current
    // The form takes the focus with it, and the keyboard would have to begin anew.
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
