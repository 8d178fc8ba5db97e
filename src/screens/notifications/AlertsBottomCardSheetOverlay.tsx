import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {RectButton} from '@/components/Pressable/RectButton'
import {ItemSeparator} from '@/components/TableView/ItemSeparator'
import {Text} from '@/components/Text/Text'
import {VehicleImage} from '@/components/VehicleImage/VehicleImage'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useEachMinute} from '@/platform/clock/useEachMinute'
import {getRelativeDateTime} from '@/platform/dates/dates'
import {selectAlert} from '@/state/alerts/selectors'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {toOneParagraph} from './NotificationRow'
import {useNotificationActions} from './useNotificationActions'

/** Shows a single notification with its actions. */
export const AlertsBottomCardSheetOverlay: NavigationComponent = () => {
  const theme = useTheme()
  useEachMinute()
  const {height} = useWindowDimensions()
  const {bottom} = useSafeAreaInsets()
  const {vehicleId, alertId, onSelect} = useGlobalNavigationProps('AlertsBottomCardSheetOverlay')
  const current = useSelector((state: RootState) => selectAlert(state, {vehicleId, alertId}))
  // Keeps showing a deleted notification until the card is closed.
  const [opened] = useState(current)
  const notification = current ?? opened
  const actionsOf = useNotificationActions(vehicleId)
  const card = useRef<BottomCardSheetHandle>(null)
  if (!notification) return null

  const {content, created_at} = notification
  return (
    <BottomCardSheetOverlay
      ref={card}
      name={content.title}
      height={height * 0.65}
      style={{paddingBottom: bottom}}
    >
      <View style={styles.information}>
        <VehicleImage
          vehicleId={vehicleId}
          size={72}
          style={[styles.vehicle, {borderColor: theme['border/primary']}]}
        />
        <Text role="heading" style={styles.title}>
          {content.title}
        </Text>
        <Text numberOfLines={3} style={styles.text}>
          {toOneParagraph(content.payload)}
        </Text>
        <Text style={[styles.time, {color: theme['text/body-2']}]}>
          {getRelativeDateTime(created_at)}
        </Text>
      </View>
      <ItemSeparator />
      {actionsOf(notification, {title: 'Multi-select', onPress: onSelect}).map(action => (
        <View key={action.title}>
          <RectButton
            onPress={() => {
              card.current?.dismiss()
              if (current) action.onPress()
            }}
            style={styles.action}
          >
            <Text style={[styles.label, action.isDestructive && {color: theme['generic/red']}]}>
              {action.title}
            </Text>
          </RectButton>
          <ItemSeparator />
        </View>
      ))}
    </BottomCardSheetOverlay>
  )
}
AlertsBottomCardSheetOverlay.navigationOptions = BottomCardSheetOverlay.navigationOptions

const styles = StyleSheet.create({
  information: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingTop: 28,
    paddingHorizontal: 20,
    paddingBottom: 16,
  },
  vehicle: {borderRadius: 36, borderWidth: StyleSheet.hairlineWidth, overflow: 'hidden'},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 16, textAlign: 'center'},
  text: {textAlign: 'center', lineHeight: 20},
  time: {fontSize: 12},
  action: {justifyContent: 'center', height: 54, paddingHorizontal: 20},
  label: {fontSize: 16},
})
