import type {ReactNode} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'

import {Callout} from '@/components/Map/Callout'
import {Text, type TextProps} from '@/components/Text/Text'
import {Triangle} from '@/components/Triangle/Triangle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

export interface MapViewCalloutProps extends ViewProps {
  children?: ReactNode
  width?: number
  minHeight?: number
  /** Called for a press anywhere on it. For a press on a part of it on iOS, put a `CalloutPressable` inside. */
  onPress?: () => void
}

/** The bubble above a marker. */
export function MapViewCallout({
  children,
  width = 200,
  minHeight = 60,
  onPress,
  style,
  ...props
}: MapViewCalloutProps) {
  const theme = useTheme()
  const color = theme['surface/callout']
  return (
    <Callout onPress={onPress}>
      <View style={[styles.frame, {width: width + 12, minHeight: minHeight + 18}]}>
        <View {...props} style={[styles.bubble, {width, minHeight, backgroundColor: color}, style]}>
          {children}
        </View>
        <Triangle width={10} height={10} color={color} style={styles.pointer} />
      </View>
    </Callout>
  )
}

export const MapViewCalloutTitleText = ({style, ...props}: TextProps) => (
  <Text {...props} style={[{fontFamily: fonts.helveticaNowBold}, style]} />
)

const styles = StyleSheet.create({
  frame: {alignItems: 'center', paddingHorizontal: 6, paddingTop: 4, paddingBottom: 6},
  bubble: {padding: 10, borderRadius: 10, boxShadow: '0 1px 4px #00000040'},
  pointer: {transform: [{rotate: '180deg'}]},
})
