import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {PlatformMapProps} from '../map.types'

const KEY = `GOOGLE_API_KEY_${isIOS() ? 'IOS' : 'ANDROID'}`

/** Replaces the map in a build without a key for it, because Android would end the application when it opens
 * one. */
export function MissingMap({mapPadding, onLayout, onMapReady, style}: PlatformMapProps) {
  const appear = useLatestCallback(() => onMapReady?.())
  // Like a map, it is hidden until it is ready.
  useEffect(() => appear(), [appear])
  return (
    <View style={style} onLayout={onLayout}>
      <View style={[StyleSheet.absoluteFill, mapPadding, styles.area]}>
        <Text style={styles.text}>No map: this build has no {KEY}.</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // Leaves room for the buttons over the map.
  area: {alignItems: 'center', justifyContent: 'center', paddingHorizontal: 72},
  text: {textAlign: 'center'},
})
