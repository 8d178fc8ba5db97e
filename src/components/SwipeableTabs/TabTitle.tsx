import {type ReactNode, useContext, useEffect, useRef} from 'react'
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import Animated, {interpolateColor, useAnimatedStyle} from 'react-native-reanimated'

import {Text} from '@/components/Text/Text'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {MAX_FONT_SCALE_IN_BARS} from '@/platform/text/PlatformText'
import {useTheme} from '@/themes/useTheme'

import {TabIndexContext, useSwipeableTabsContext} from './context'

const AnimatedText = Animated.createAnimatedComponent(Text)

interface TabTitleProps {
  /** The tab's name in reports, if the title is not text. */
  alt?: string
  children: ReactNode
  style?: StyleProp<ViewStyle & TextStyle>
}

/** The title of a tab: a text or an icon. */
export function TabTitle({alt, children, style}: TabTitleProps) {
  const theme = useTheme()
  const index = useContext(TabIndexContext)
  const {animatedScrollX, containerRef, setTitleLayout, tabCount, tabTitles, tabViewWidth} =
    useSwipeableTabsContext()
  const title = useRef<ViewInstance>(null)
  const isText = typeof children === 'string'
  const name = isText ? `${children} Tab` : alt

  useEffect(() => {
    tabTitles.set(index, name ?? '')
  }, [index, name, tabTitles])

  const [plain, active] = [theme['text/body'], theme['text/link']]
  const color = useAnimatedStyle(() => {
    if (tabViewWidth === undefined) return {}
    const neighbours = [index - 1, index, index + 1].map(tab => tab * tabViewWidth)
    return {color: interpolateColor(animatedScrollX.get(), neighbours, [plain, active, plain])}
  })

  const measure = () => {
    if (!containerRef.current) return
    title.current?.measureLayout(containerRef.current, (x, _y, width) =>
      setTitleLayout(index, {x, width}),
    )
  }
  // A browser reports changes of the size, but not of the position.
  const measureAgain = useLatestCallback(measure)
  useEffect(() => measureAgain(), [tabCount, tabViewWidth, measureAgain])
  return (
    <View ref={title} onLayout={measure} style={!isText && style}>
      {isText ? (
        <AnimatedText
          maxFontSizeMultiplier={MAX_FONT_SCALE_IN_BARS}
          style={[styles.title, color, style]}
        >
          {children}
        </AnimatedText>
      ) : (
        children
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  title: {fontFamily: 'HelveticaNowText-Bold', fontSize: 15},
})
