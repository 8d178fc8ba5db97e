/*
 * Shows a title and a text in place of the stats, as a button with an arrow if there is something
 * to open and as a plain view if not.
 */
import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {MAX_FONT_SCALE_IN_BARS} from '@/platform/text/PlatformText'
import {useTextScale} from '@/platform/text/textHeight'
import {useTheme} from '@/themes/useTheme'

/**
 * The greatest width of the texts at a text scale of 1.
 */
const TEXT_WIDTH = 260

interface CardPanelProps {
  title: string
  text: string
  /**
   * Without it the panel has neither a press effect nor the arrow.
   */
  onPress?: () => void
}

/** Replaces the stats: explains why there are none, and opens what the user can do about it. */
export function CardPanel({title, text, onPress}: CardPanelProps) {
  const theme = useTheme()
  const style = [styles.panel, {backgroundColor: theme['button/card-map']}]
  // With larger text it has as many lines as before.
  const maxWidth = TEXT_WIDTH * Math.min(useTextScale(), MAX_FONT_SCALE_IN_BARS)
  const texts = (
    <View style={[styles.texts, {maxWidth}]}>
      <Text maxFontSizeMultiplier={MAX_FONT_SCALE_IN_BARS} style={styles.title}>
        {title}
      </Text>
      <Text maxFontSizeMultiplier={MAX_FONT_SCALE_IN_BARS} style={styles.text}>
        {text}
      </Text>
    </View>
  )
  if (!onPress) return <View style={style}>{texts}</View>
  return (
    <RectButton
      rippleColor={theme['button/card-map-underlay-color']}
      onPress={onPress}
      style={style}
    >
      {texts}
      <Icon name="disclosure" size={10.73} color={theme['icon/alerts']} />
    </RectButton>
  )
}

/**
 * The panel fills the height and width that the row leaves it. The texts may shrink, so that on a
 * narrow card they wrap instead of pushing the arrow out.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 10,
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderRadius: 10,
    borderCurve: 'continuous',
  },
  texts: {flexShrink: 1},
  title: {marginBottom: 2, fontFamily: 'HelveticaNowText-Bold'},
  text: {fontSize: 13, lineHeight: 17},
})
