import {type Ref, useImperativeHandle, useRef} from 'react'
import type {StyleProp, TextStyle} from 'react-native'
import Animated from 'react-native-reanimated'

import type {AnimateableTextProps} from './AnimateableText.types'
import {Text} from './Text'

interface WritableTextProps {
  text?: string
  isHidden: boolean
  style?: StyleProp<TextStyle>
  ref?: Ref<WritableTextHandle>
}

/** The animation library calls this operation to change properties. */
interface WritableTextHandle {
  setNativeProps(props: {text?: string}): void
}

function WritableText({text, isHidden, style, ref}: WritableTextProps) {
  const element = useRef<HTMLElement>(null)
  useImperativeHandle(ref, () => ({
    setNativeProps({text: next}) {
      if (element.current && next !== undefined) element.current.textContent = next
    },
  }))
  return (
    <Text
      aria-hidden={isHidden}
      style={style}
      ref={(node: unknown) => {
        element.current = node instanceof HTMLElement ? node : null
      }}
    >
      {text}
    </Text>
  )
}

const AnimatedWritableText = Animated.createAnimatedComponent(WritableText)

/** A text whose content an animation changes without a render. */
export const AnimateableText = ({label, ...props}: AnimateableTextProps) => (
  <AnimatedWritableText {...props} isHidden={!label} />
)
