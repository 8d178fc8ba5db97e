import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {formatMonthAndOrdinalDay} from '@/platform/dates/dates'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {BannerCloseButton} from './BannerCloseButton'
import type {BannerCardProps} from './bannerCards'

export function PaymentFailureBanner({
  message: {content, meta = {}},
  onPress,
  onDismiss,
  style,
  ...props
}: BannerCardProps) {
  const theme = useTheme()
  const {card, nextPaymentAttempt} = meta
  const note = [styles.small, styles.note, {color: theme['text/body-2']}]
  return (
    <View {...props} style={[styles.card, {backgroundColor: theme['generic/light-dark']}, style]}>
      <RectButton
        onPress={onPress}
        style={[
          styles.panel,
          {borderColor: theme['generic/blue'], backgroundColor: `${theme['generic/blue']}10`},
        ]}
      >
        <Text style={[styles.title, onDismiss && styles.besideClose]}>{content.title}</Text>
        <Text numberOfLines={2} style={styles.small}>
          {content.payload}
        </Text>
        <View style={styles.bottom}>
          <View style={{flex: 1}}>
            {nextPaymentAttempt !== undefined && (
              <>
                {card?.brand && card.last4 && (
                  <Text style={note}>
                    {card.brand} ending in {card.last4}
                  </Text>
                )}
                <Text style={note}>
                  Auto-retry will occur on {formatMonthAndOrdinalDay(nextPaymentAttempt * 1000)}
                </Text>
              </>
            )}
          </View>
          <Text style={[styles.small, styles.resolve, {color: theme['text/interactive']}]}>
            Resolve
          </Text>
        </View>
      </RectButton>
      {onDismiss && <BannerCloseButton color={theme['text/body']} onPress={onDismiss} />}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {borderRadius: 10, boxShadow: '0 1px 4px #00000040'},
  panel: {flexGrow: 1, gap: 4, padding: 15, borderWidth: 1, borderRadius: 10},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 14},
  besideClose: {marginRight: 35},
  small: {fontSize: 12},
  note: {fontStyle: 'italic'},
  bottom: {flexDirection: 'row', alignItems: 'flex-end', flexGrow: 1},
  resolve: {textDecorationLine: 'underline'},
})
