import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

/** `onSuccess` runs once the emblem is saved. */
export const openEmblemBuilder = (vehicleId: string, onSuccess: () => void) =>
  ThrottleNavigation.showModal({
    stack: {
      id: 'VehicleAvatarBuilderScreenStack',
      children: [screen('VehicleAvatarBuilderScreen', {vehicleId, onSuccess})],
    },
  })
