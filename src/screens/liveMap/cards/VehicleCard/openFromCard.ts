import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import type {TitleText} from '@/navigation/host/host.types'
import {DEFAULT_COMPONENT_ID, screen} from '@/navigation/rootLayout'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'
import {COMMUNICATION_STATUSES} from '@/state/vehicles/vehicle'

interface ScreenTarget {
  vehicleId: string
  title?: TitleText
  stackId?: string
}

const aboutVehicle = (name: NameAboutVehicle, {vehicleId, title}: ScreenTarget) =>
  // An empty title would replace the screen's own.
  screen(name, {vehicleId}, title ? {topBar: {title: {text: title}}} : undefined)

/** Opens a screen about the vehicle instead of the map. */
export const openInsteadOfMap = (name: NameAboutVehicle, target: ScreenTarget) =>
  ThrottleNavigation.push(DEFAULT_COMPONENT_ID, aboutVehicle(name, target))

/** Opens a screen about the vehicle over the map. */
export const openOverMap = (name: NameAboutVehicle, target: ScreenTarget) =>
  ThrottleNavigation.showModal({
    stack: {id: target.stackId, children: [aboutVehicle(name, target)]},
  })

const helpScreens = {
  [COMMUNICATION_STATUSES.delayed]: 'DelayedScreen',
  [COMMUNICATION_STATUSES.stopped]: 'UnresponsiveScreen',
} as const

/** Explains why there are no recent updates from a vehicle. */
export function showHelpWithUpdates(
  status: keyof typeof helpScreens,
  {vehicleId, displayName}: {vehicleId: string; displayName: string},
) {
  const name = helpScreens[status]
  openOverMap(name, {
    vehicleId,
    title: {name: displayName, ending: 'Updates'},
    stackId: `${name}Stack`,
  })
}

const ADDRESS_OVERLAY = 'VehicleAddressBottomCardSheetOverlay'

export const showAddress = (vehicleId: string) =>
  ThrottleNavigation.showOverlay(aboutVehicle(ADDRESS_OVERLAY, {vehicleId}))
