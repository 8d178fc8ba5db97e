import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useEachMinute} from '@/platform/clock/useEachMinute'
import {getRelativeDateTime} from '@/platform/dates/dates'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {BannerCloseButton} from './BannerCloseButton'
import type {BannerCardProps} from './bannerCards'

export function ImpactDetectionBanner({
  message: {content, createdAt},
  onPress,
  onDismiss,
  style,
  ...props
}: BannerCardProps) {
  const theme = useTheme()
  useEachMinute()
  const color = theme['generic/white']
  return (
    <View {...props} style={[styles.card, {backgroundColor: theme['header/impact']}, style]}>
      <RectButton onPress={onPress} style={styles.surface}>
        <View style={styles.texts}>
          <Text
            numberOfLines={1}
            style={[{color, fontFamily: fonts.helveticaNowBold}, onDismiss && styles.besideClose]}
          >
            {content.title}
          </Text>
          <Text numberOfLines={2} style={{color}}>
            {content.payload}
          </Text>
          <Text style={{color, fontSize: 12}}>{getRelativeDateTime(createdAt)}</Text>
        </View>
        {!onDismiss && <Icon name="disclosure" size={10} color={color} />}
      </RectButton>
      {onDismiss && <BannerCloseButton color={color} onPress={onDismiss} />}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {borderRadius: 10, boxShadow: '0 1px 4px #00000040'},
  surface: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    padding: 15,
    borderRadius: 10,
  },
  texts: {flex: 1, gap: 4},
  besideClose: {marginRight: 35},
})
