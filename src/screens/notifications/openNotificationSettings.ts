/*
 * Shows the driving settings of a vehicle in a modal with its own stack.
 */
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

export const openNotificationSettings = (vehicleId: string) =>
  ThrottleNavigation.showModal({stack: {children: [screen('DriveSettingsScreen', {vehicleId})]}})
