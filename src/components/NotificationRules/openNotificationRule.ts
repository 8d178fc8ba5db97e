import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'

/** Opens the settings of one notification rule. */
export const openNotificationRule = (name: NameAboutVehicle, vehicleId: string) =>
  ThrottleNavigation.showModal({
    stack: {id: name.replace(/Screen$/, 'Stack'), children: [screen(name, {vehicleId})]},
  })
