import {StyleSheet, View} from 'react-native'
import {type SharedValue, useAnimatedProps} from 'react-native-reanimated'

import {Beside} from '@/components/Layout/Beside'
import {AnimateableText} from '@/components/Text/AnimateableText'
import {Text} from '@/components/Text/Text'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {toMetres} from './circleOnMap'
import {formatRadius} from './formatRadius'

interface CircleOverMapProps {
  /** In points. */
  radius: number
  animatedLatitude: SharedValue<number>
  animatedZoom: SharedValue<number>
}

/** The circle over the middle of the map, with its radius. */
export function CircleOverMap({radius, animatedLatitude, animatedZoom}: CircleOverMapProps) {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  const {preferredUnits} = usePreferredUnits()
  const label = useAnimatedProps(() => {
    const view = {latitude: animatedLatitude.get(), zoom: animatedZoom.get()}
    return {text: formatRadius(toMetres(radius, view), preferredUnits)}
  })
  const blue = theme['generic/blue']
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover, {bottom}]}>
      <View
        style={[
          styles.circle,
          {
            width: 2 * radius,
            height: 2 * radius,
            borderRadius: radius,
            borderColor: blue,
            backgroundColor: `${blue}33`,
          },
        ]}
      >
        <Beside side="below" style={styles.below}>
          <View style={[styles.radius, {backgroundColor: blue}]}>
            <AnimateableText
              animatedProps={label}
              label="Radius"
              style={[styles.figure, {color: theme['generic/white']}]}
            />
          </View>
        </Beside>
      </View>
      <View style={[styles.hint, {backgroundColor: `${theme['surface/tooltip']}99`}]}>
        <Text style={{color: theme['generic/white']}}>Drag map to choose location</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
  circle: {borderWidth: 2},
  below: {right: 0, left: 0, alignItems: 'center'},
  radius: {
    marginTop: 10,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 5,
  },
  figure: {
    // A phone would not widen the text with its content.
    minWidth: 105,
    textAlign: 'center',
    fontFamily: fonts.helveticaNowBold,
    fontVariant: ['tabular-nums'],
  },
  hint: {
    position: 'absolute',
    top: 15,
    height: 40,
    paddingHorizontal: 20,
    borderRadius: 20,
    justifyContent: 'center',
  },
})
