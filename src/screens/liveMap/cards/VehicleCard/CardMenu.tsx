/*
 * Offers the further actions for a vehicle behind a round button. The list of items is fixed and
 * knows no vehicle; CardMenu drops those the user may not use and binds the rest to the vehicle at
 * hand.
 */
import {StyleSheet, View} from 'react-native'

import {ActionMenu} from '@/components/ActionSheet/ActionMenu'
import {Icon} from '@/icons/Icon'
import {getIsAuthorizedUserVehiclePrimaryUser} from '@/state/authorization/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {openInsteadOfMap, openOverMap} from './openFromCard'

interface Item {
  title: string
  systemIcon: string
  /**
   * Left out, the item is offered to everyone.
   */
  isForOwner?: boolean
  /**
   * Both values are passed to each item, but an item may ignore the name, as all but the driving
   * stats do.
   */
  open: (vehicleId: string, displayName: string) => void
}

const items: readonly Item[] = [
  {
    title: 'Notification Settings',
    systemIcon: 'slider.horizontal.3',
    open: vehicleId => openOverMap('DriveSettingsScreen', {vehicleId}),
  },
  {
    title: 'Vehicle Details',
    systemIcon: 'car',
    open: vehicleId => openInsteadOfMap('VehicleScreen', {vehicleId}),
  },
  {
    title: 'Driving Stats',
    systemIcon: 'speedometer',
    open: (vehicleId, displayName) =>
      openOverMap('DrivingStatsScreen', {
        vehicleId,
        title: {name: displayName, ending: 'Driving Stats'},
        stackId: 'DrivingStatsStack',
      }),
  },
  {
    title: 'Share Vehicle',
    systemIcon: 'square.and.arrow.up',
    isForOwner: true,
    open: vehicleId => openOverMap('ShareVehicleScreen', {vehicleId}),
  },
]

/** The menu with further actions for the vehicle. */
export function CardMenu({vehicleId, displayName}: {vehicleId: string; displayName: string}) {
  const theme = useTheme()
  const isOwner = useSelector((state: RootState) =>
    getIsAuthorizedUserVehiclePrimaryUser(state, {vehicleId}),
  )
  // open is taken out of the item and replaced by an onPress that already knows the vehicle. A
  // primary user gets all four items, others three, without the sharing one. The order of items is
  // the order in the menu.
  const offered = items
    .filter(({isForOwner}) => isOwner || !isForOwner)
    .map(({open, ...item}) => ({...item, onPress: () => open(vehicleId, displayName)}))
  return (
    <ActionMenu label="Menu" title={displayName} items={offered} style={styles.area}>
      <View style={styles.area}>
        <View style={[styles.circle, {backgroundColor: theme['button/card-map']}]}>
          <Icon name="more" color={theme['text/body']} />
        </View>
      </View>
    </ActionMenu>
  )
}

/**
 * The area that takes presses is 45 wide and high, which leaves 7.5 on each side of the visible
 * circle of 30. Menu and content share the style, so both have the same size.
 */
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
