import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {PlatformMapProps} from './map.types'

interface MissingMapProps extends PlatformMapProps {
  /** The end of "No map: …". */
  reason: string
}

/** Stands where a map cannot be drawn. */
export function MissingMap({
  mapPadding,
  onLayout,
  onMapLoaded,
  onMapReady,
  reason,
  style,
}: MissingMapProps) {
  const appear = useLatestCallback(() => {
    onMapReady?.()
    onMapLoaded?.()
  })
  // Like a map, it is hidden until it is ready.
  useEffect(() => appear(), [appear])
  return (
    <View style={style} onLayout={onLayout}>
      <View style={[StyleSheet.absoluteFill, mapPadding, styles.area]}>
        <Text style={styles.text}>No map: {reason}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // Leaves room for the buttons over the map.
  area: {alignItems: 'center', justifyContent: 'center', paddingHorizontal: 72},
  text: {textAlign: 'center'},
})
