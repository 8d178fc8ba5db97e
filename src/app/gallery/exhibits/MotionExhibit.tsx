import {View} from 'react-native'
import Animated, {useAnimatedProps, useAnimatedStyle, useSharedValue} from 'react-native-reanimated'

import {Button} from '@/components/Button/Button'
import {withSpring} from '@/components/Motion/withSpring'
import {AnimateableText} from '@/components/Text/AnimateableText'
import {useTheme} from '@/themes/useTheme'

const END = 200

export function MotionExhibit() {
  const theme = useTheme()
  const position = useSharedValue(0)
  const animatedStyle = useAnimatedStyle(() => ({transform: [{translateX: position.get()}]}))
  const animatedProps = useAnimatedProps(() => ({text: `${Math.round(position.get())} points`}))
  return (
    <View style={{gap: 12}}>
      <Button onPress={() => position.set(withSpring(position.get() > END / 2 ? 0 : END))}>
        Move
      </Button>
      <Animated.View
        style={[
          {width: 40, height: 40, borderRadius: 10, backgroundColor: theme['generic/blue']},
          animatedStyle,
        ]}
      />
      <AnimateableText animatedProps={animatedProps} />
    </View>
  )
}
