import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

interface CardPanelProps {
  title: string
  text: string
  onPress?: () => void
}

/** Replaces the stats: explains why there are none, and opens what the user can do about it. */
export function CardPanel({title, text, onPress}: CardPanelProps) {
  const theme = useTheme()
  const style = [styles.panel, {backgroundColor: theme['button/card-map']}]
  const texts = (
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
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
  texts: {flexShrink: 1, maxWidth: 260},
  title: {marginBottom: 2, fontFamily: 'HelveticaNowText-Bold'},
  text: {fontSize: 13, lineHeight: 17},
})
