import {memo, type RefObject, useRef} from 'react'
import {StyleSheet, View, type ViewInstance} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'

import {CircleCheckbox} from '@/components/Checkbox/CircleCheckbox'
import {NotificationIcon} from '@/components/NotificationIcon/NotificationIcon'
import {chosenState} from '@/components/Pressable/chosenState'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {sign} from '@/platform/accessibility/sign'
import {useTimeZone} from '@/platform/clock/timeZone'
import {getRelativeDateTime} from '@/platform/dates/dates'
import {type TextHeight, useTextHeight} from '@/platform/text/textHeight'
import type {AlertMessage} from '@/state/alerts/alertMessage'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

export const NOTIFICATION_HEIGHT: TextHeight = {lines: 70, room: 30}
/** The width of the check mark with its margin. */
const CHECK_MARK_WIDTH = 32

interface NotificationRowProps {
  notification: AlertMessage
  /** Undefined unless notifications are being selected. */
  isSelected: boolean | undefined
  /** From 0 to 1 while the check marks appear. */
  selecting: SharedValue<number>
  onPress: (notification: AlertMessage) => void
  onLongPress?: (notification: AlertMessage, row: RefObject<ViewInstance | null>) => void
}

/** A notification in the list. New ones are tinted. */
export const NotificationRow = memo(function AlertRow({
  notification,
  isSelected,
  onLongPress,
  onPress,
  selecting,
}: NotificationRowProps) {
  useTimeZone()
  const theme = useTheme()
  const row = useRef<ViewInstance>(null)
  const {archived, content, created_at, type, viewed} = notification
  const surface = isSelected
    ? theme['surface/cell-selected']
    : theme[viewed ? 'surface/cell' : 'surface/cell-viewed']
  const checkMark = useAnimatedStyle(() => ({width: selecting.get() * CHECK_MARK_WIDTH}))
  return (
    <RectButton
      ref={row}
      {...(isSelected !== undefined && chosenState(isSelected))}
      onPress={() => onPress(notification)}
      onLongPress={onLongPress && (() => onLongPress(notification, row))}
      style={[
        styles.row,
        {
          height: useTextHeight(NOTIFICATION_HEIGHT),
          backgroundColor: surface,
          borderColor: theme['border/primary'],
        },
      ]}
    >
      <Animated.View style={[styles.checkMark, checkMark]}>
        <CircleCheckbox selected={isSelected === true} />
      </Animated.View>
      <View {...(!viewed && sign('new'))} style={styles.icon}>
        <NotificationIcon type={type} />
      </View>
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Text numberOfLines={1} style={styles.title}>
            {content.title}
          </Text>
          {archived && (
            <View {...sign('pinned')}>
              <Icon name="pin" size={16} color={theme['text/body']} />
            </View>
          )}
        </View>
        <Text numberOfLines={2} style={styles.text}>
          {toOneParagraph(content.payload)}
        </Text>
        <Text style={[styles.time, {color: theme['text/body-2']}]}>
          {getRelativeDateTime(created_at)}
        </Text>
      </View>
    </RectButton>
  )
})

/** Tells screen readers what the tint means. */

export const toOneParagraph = (text = '') => text.replace(/\r\n|\r|\n/g, ' ')

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  checkMark: {overflow: 'hidden'},
  icon: {alignSelf: 'flex-start', marginTop: 14, marginRight: 15},
  texts: {flex: 1, alignSelf: 'stretch', paddingVertical: 14},
  heading: {flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 2},
  title: {flexShrink: 1, fontFamily: fonts.helveticaNowBold},
  text: {lineHeight: 18},
  time: {alignSelf: 'flex-end', marginTop: 'auto', fontSize: 12},
})
