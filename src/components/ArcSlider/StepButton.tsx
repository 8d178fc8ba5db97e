import {useEffect, useRef} from 'react'
import {StyleSheet, View, type ViewInstance} from 'react-native'

import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'
import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useTheme} from '@/themes/useTheme'

import {usePointerLeave} from './usePointerLeave'

interface StepButtonProps extends Omit<PressableProps, 'children' | 'onPress' | 'onLongPress'> {
  /** Called repeatedly while the button is held. */
  onPress: () => void
}

/** Whoever lets go earlier has pressed once. */
const HELD_AFTER = 175
const REPEATED_EVERY = 75
const SIZE = 45

export const DecrementButton = (props: StepButtonProps) => (
  <StepButton aria-label="Decrease" {...props} icon="minus" />
)

export const IncrementButton = (props: StepButtonProps) => (
  <StepButton aria-label="Increase" {...props} icon="plus" />
)

function StepButton({icon, onPress, ...props}: StepButtonProps & {icon: IconName}) {
  const theme = useTheme()
  const button = useRef<ViewInstance>(null)
  const repetition = useRef<ReturnType<typeof setInterval>>(undefined)
  const step = useLatestCallback(onPress)
  const stop = () => clearInterval(repetition.current)
  usePointerLeave(button, stop)
  // A button that is removed or disabled receives no release.
  useEffect(() => stop, [props.disabled])
  const color = theme['icon/alerts']
  return (
    <BorderlessButton
      {...props}
      ref={button}
      delayLongPress={HELD_AFTER}
      onPress={step}
      onLongPress={() => {
        step()
        repetition.current = setInterval(step, REPEATED_EVERY)
      }}
      onPressOut={stop}
    >
      <View style={[styles.circle, {borderColor: color}, props.disabled && {opacity: 0.2}]}>
        <Icon name={icon} size={30} color={color} />
      </View>
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
