/*
 * Lays out a full screen around a frame of fixed size. Four dimmed areas surround the frame, which
 * itself is not dimmed, so that whatever lies behind the viewfinder shows through there.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {useIsWindowLow} from '@/components/Window/useIsWindowLow'
import {DEVICE_HEIGHT, DEVICE_WIDTH} from '@/images/Device'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

interface ViewfinderProps {
  /** The colour around the frame. */
  dimming: string
  /** Shown in the middle of the screen in the size of the drawn device. On a phone held sideways it is further
   * up. */
  frame: ReactNode
  /**
   * The band above is drawn even without content, since it also holds the frame in its place.
   */
  above?: ReactNode
  /** Shown below the frame. */
  children: ReactNode
}

export function Viewfinder({above, children, dimming, frame}: ViewfinderProps) {
  const {bottom} = useSafeAreaInsets()
  const isLow = useIsWindowLow()
  // The lower band adds this to the safe area: with an inset of 34 its bottom padding is 64, or 49
  // in a low window.
  const margin = isLow ? 15 : 30
  const band = {backgroundColor: dimming}
  return (
    <View style={styles.screen}>
      <View style={[styles.band, styles.above, isLow && styles.lowAbove, band]}>{above}</View>
      <View style={styles.middle}>
        <View style={[styles.side, band]} />
        <View style={styles.frame}>{frame}</View>
        <View style={[styles.side, band]} />
      </View>
      <View
        style={[
          styles.band,
          styles.below,
          band,
          {paddingTop: margin, paddingBottom: bottom + margin},
        ]}
      >
        {children}
      </View>
    </View>
  )
}

/**
 * The upper and lower bands share the remaining height equally, which centres the frame. In a low
 * window the upper one is fixed at 45 and the lower one gets the rest.
 */
const styles = StyleSheet.create({
  screen: {flex: 1},
  band: {flex: 1, alignItems: 'center', paddingHorizontal: 20},
  above: {justifyContent: 'flex-end', paddingBottom: 40},
  lowAbove: {flexGrow: 0, flexBasis: 45, paddingBottom: 15},
  below: {justifyContent: 'space-between'},
  middle: {flexDirection: 'row', height: DEVICE_HEIGHT},
  side: {flex: 1},
  frame: {width: DEVICE_WIDTH, alignItems: 'center', justifyContent: 'center'},
})
