import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import type {EmptyTab} from './notificationTabs'

interface NoNotificationsViewProps extends EmptyTab {
  /** Adds a button that opens the notification settings. */
  onSetUp?: () => void
}

/** Shown in a tab without notifications. */
export function NoNotificationsView({icon, onSetUp, text, title}: NoNotificationsViewProps) {
  const theme = useTheme()
  return (
    <View style={styles.area}>
      <Icon name={icon} size={77} lineWidth={4} color={theme['icon/faceid']} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      {onSetUp && (
        <Button onPress={onSetUp} style={{paddingHorizontal: 30}}>
          Set Up Notifications
        </Button>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    paddingHorizontal: 20,
    paddingBottom: 50,
  },
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
  text: {maxWidth: 340, lineHeight: 20, textAlign: 'center'},
})
