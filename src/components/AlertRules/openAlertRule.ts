import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'

/** Shows the settings of one rule, from wherever it is spoken of. */
export const openAlertRule = (name: NameAboutVehicle, vehicleId: string) =>
  ThrottleNavigation.showModal({
    stack: {id: name.replace(/Screen$/, 'Stack'), children: [screen(name, {vehicleId})]},
  })
