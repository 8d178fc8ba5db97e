import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {useThemedActionSheetDefault} from '@/components/ActionSheet/useThemedActionSheetDefault'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Icon} from '@/icons/Icon'
import {isIOS} from '@/platform/device/operatingSystem'
import {showActionSheet} from '@/platform/dialogs/dialogs'
import {LongPressMenu} from '@/platform/dialogs/LongPressMenu'
import {getIsAuthorizedUserVehiclePrimaryUser} from '@/state/authorization/selectors'
import type {RootState} from '@/state/rootReducer'
import {useTheme} from '@/themes/useTheme'

import {pushScreen, showModal} from './openings'

interface Item {
  title: string
  systemIcon: string
  isForOwner?: boolean
  open: (vehicleId: string, displayName: string) => void
}

const items: readonly Item[] = [
  {
    title: 'Notification Settings',
    systemIcon: 'slider.horizontal.3',
    open: vehicleId => showModal('DriveSettingsScreen', {vehicleId}),
  },
  {
    title: 'Vehicle Details',
    systemIcon: 'car',
    open: vehicleId => pushScreen('VehicleScreen', {vehicleId}),
  },
  {
    title: 'Driving Stats',
    systemIcon: 'speedometer',
    open: (vehicleId, displayName) =>
      showModal('DrivingStatsScreen', {
        vehicleId,
        title: `${displayName} Driving Stats`,
        stackId: 'DrivingStatsStack',
      }),
  },
  {
    title: 'Share Vehicle',
    systemIcon: 'square.and.arrow.up',
    isForOwner: true,
    open: vehicleId => showModal('ShareVehicleScreen', {vehicleId}),
  },
]

const LABEL = 'Menu'

/** What else can be done about the vehicle. */
export function CardMenu({vehicleId, displayName}: {vehicleId: string; displayName: string}) {
  const look = useThemedActionSheetDefault()
  const isOwner = useSelector((state: RootState) =>
    getIsAuthorizedUserVehiclePrimaryUser(state, {vehicleId}),
  )
  const offered = items.filter(({isForOwner}) => isOwner || !isForOwner)

  if (isIOS()) {
    return (
      <LongPressMenu
        opensOnPress
        accessibilityLabel={LABEL}
        items={offered}
        onSelect={chosen =>
          offered.find(({title}) => title === chosen)?.open(vehicleId, displayName)
        }
        style={styles.area}
      >
        <MenuIcon />
      </LongPressMenu>
    )
  }
  const showMenu = () =>
    showActionSheet(
      {
        ...look,
        title: displayName,
        options: [...offered.map(({title}) => title), 'Cancel'],
        cancelButtonIndex: offered.length,
      },
      index => offered[index]?.open(vehicleId, displayName),
    )
  return (
    <BorderlessButton aria-label={LABEL} onPress={showMenu} style={styles.area}>
      <MenuIcon />
    </BorderlessButton>
  )
}

function MenuIcon() {
  const theme = useTheme()
  return (
    <View style={styles.area}>
      <View style={[styles.circle, {backgroundColor: theme['button/card-map']}]}>
        <Icon name="more" color={theme['text/body']} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  area: {alignItems: 'center', justifyContent: 'center', width: 45, height: 45},
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 30,
    height: 30,
    borderRadius: 15,
  },
})
