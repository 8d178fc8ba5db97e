import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import Svg, {Path} from 'react-native-svg'

import {defaultEase} from '@/components/Motion/easings'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {ReportingDevice} from './pictures'
import {PictureBox, Step, Title} from './Step'

/** Shown while the service waits for the device's reports and the user drives. */
export function WaitingStep() {
  const theme = useTheme()
  return (
    <Step>
      <View style={[styles.warning, {backgroundColor: theme['generic/amber']}]}>
        <Text style={[styles.warningText, {color: theme['generic/black']}]}>
          {'Be safe and close the app while driving!\nYou can check back when parked.'}
        </Text>
      </View>
      <PictureBox>
        <ReportingDevice />
      </PictureBox>
      <Title>Listening for communication…</Title>
      <Text style={styles.subtitle}>
        Driving for about 10 minutes is required during this process.
      </Text>
      <TurningBadge />
      <Text style={styles.note}>{'Several essential tasks are\nunderway by Quorvel.'}</Text>
    </Step>
  )
}

/** The angles to which the badge turns, in degrees, and the duration of each turn. */
const TURNS = [
  {angle: 360, duration: 1650},
  {angle: 40, duration: 2750},
  {angle: 220, duration: 1650},
  {angle: 20, duration: 2200},
  {angle: 340, duration: 2200},
  {angle: 225, duration: 1925},
]

function TurningBadge() {
  const theme = useTheme()
  const isStill = useReducedMotion()
  // Each round begins at the last angle of the previous one.
  const angle = useSharedValue(isStill ? 0 : TURNS.at(-1)!.angle)
  useEffect(() => {
    if (isStill) return
    const turns = TURNS.map(turn =>
      withTiming(turn.angle, {duration: turn.duration, easing: defaultEase}),
    )
    angle.set(withRepeat(withSequence(...turns), -1))
  }, [angle, isStill])
  const badge = useAnimatedStyle(() => ({transform: [{rotate: `${angle.get()}deg`}]}))
  const tail = useAnimatedStyle(() => ({transform: [{rotate: `${-1.75 * angle.get()}deg`}]}))
  return (
    <View style={styles.turning}>
      <Animated.View style={[StyleSheet.absoluteFill, {opacity: 0.5}, tail]}>
        <Svg aria-hidden width={64} height={64} fill="none">
          <Path
            d="M32 4A28 28 0 1 1 4 32"
            stroke={theme['generic/blue']}
            strokeWidth={5}
            strokeLinecap="round"
          />
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.badge, {backgroundColor: theme['generic/blue']}, badge]}>
        <Icon name="car" size={25} color={theme['generic/white']} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  warning: {marginTop: 20, padding: 10, borderRadius: 10},
  warningText: {fontFamily: fonts.helveticaNowBold, lineHeight: 20, textAlign: 'center'},
  subtitle: {fontFamily: fonts.helveticaNowBold, fontSize: 16, lineHeight: 22, textAlign: 'center'},
  note: {fontSize: 12, lineHeight: 17, textAlign: 'center'},
  turning: {
    width: 64,
    height: 64,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center'},
})
