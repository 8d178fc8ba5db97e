import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {Button} from '@/components/Button/Button'
import {useLinkCallback} from '@/components/Link/useLinkCallback'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useEachMinute} from '@/platform/clock/useEachMinute'
import {getRelativeDateTime} from '@/platform/dates/dates'
import type {ApiNotice} from '@/state/apiNotices/actions'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface ApiNoticeBannerCardProps {
  notice: ApiNotice
  /** Adds a button that dismisses the card. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A notice about the service itself, such as an outage. */
export function ApiNoticeBannerCard({notice, onPress, style}: ApiNoticeBannerCardProps) {
  const theme = useTheme()
  useEachMinute()
  const {subject, link, updates, updated_at} = notice
  const content = updates?.at(-1)?.content
  const openLink = useLinkCallback({url: link ?? '', inApp: true})
  const button = [styles.button, {color: theme['text/body']}]
  return (
    <View style={[styles.card, {backgroundColor: theme['surface/card-map']}, style]}>
      <View style={styles.news}>
        <Icon name="warning" size={20} color={theme['generic/red']} />
        <View style={styles.texts}>
          {subject && (
            <Text numberOfLines={1} style={styles.subject}>
              {subject}
            </Text>
          )}
          {content && <Text numberOfLines={2}>{content}</Text>}
          {updated_at && <Text style={{fontSize: 12}}>{getRelativeDateTime(updated_at)}</Text>}
        </View>
      </View>
      <View style={[styles.buttons, {backgroundColor: theme['button/card-map']}]}>
        {onPress && (
          <Button onPress={onPress} style={button}>
            DISMISS
          </Button>
        )}
        {link && (
          <Button onPress={openLink} style={button}>
            MORE INFO
          </Button>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {borderRadius: 10, boxShadow: '0 1px 4px #00000040'},
  news: {flexDirection: 'row', flexGrow: 1, gap: 10, padding: 15},
  texts: {flex: 1, gap: 4},
  subject: {fontFamily: fonts.helveticaNowBold, textTransform: 'capitalize'},
  buttons: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    minHeight: 40,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
  },
  button: {minHeight: 40, backgroundColor: 'transparent', fontSize: 12},
})
