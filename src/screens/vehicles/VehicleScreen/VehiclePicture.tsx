/*
 * Shows the vehicle's picture in a round frame and, for an admin, wraps the same element in a menu
 * with a badge on its edge. The menu's items come from the caller, as does the photo that may
 * replace the stored image.
 */
import {StyleSheet, View} from 'react-native'

import {ActionMenu} from '@/components/ActionSheet/ActionMenu'
import {VehicleImage} from '@/components/VehicleImage/VehicleImage'
import {Icon} from '@/icons/Icon'
import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'
import {useTheme} from '@/themes/useTheme'

interface VehiclePictureProps {
  vehicleId: string
  photo: string | null
  menu: readonly MenuItem[]
}

const SIZE = 100

/** The vehicle's picture in a ring. For users who may change it, a press opens a menu. */
export function VehiclePicture({vehicleId, photo, menu}: VehiclePictureProps) {
  const theme = useTheme()
  const role = useVehicleRole(vehicleId)
  const ring = {borderColor: theme['border/primary']}
  const picture = (
    <View style={[styles.ring, ring]}>
      <VehicleImage
        vehicleId={vehicleId}
        size={SIZE}
        source={photo ?? undefined}
        contentFit="cover"
      />
    </View>
  )
  // Any role but 'admin', including one that is not known yet, gets the bare picture with no menu.
  if (role !== 'admin') return picture
  return (
    <ActionMenu label="Change picture" items={menu}>
      {picture}
      <View style={[styles.badge, ring, {backgroundColor: theme['button/vehicle-screen/menu']}]}>
        <Icon name="more" size={16} color={theme['generic/blue']} />
      </View>
    </ActionMenu>
  )
}

/**
 * The ring clips its content to a circle, so the badge is placed beside it in the menu instead of
 * inside, where its corner would be cut off. The badge takes no touches and leaves the press to
 * the menu.
 */
const styles = StyleSheet.create({
  ring: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    borderWidth: 2,
    overflow: 'hidden',
  },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    borderWidth: 2,
    pointerEvents: 'none',
  },
})
