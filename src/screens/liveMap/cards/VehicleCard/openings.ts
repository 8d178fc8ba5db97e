import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import type {TopBarOptions} from '@/navigation/host/host.types'
import {DEFAULT_COMPONENT_ID, screen} from '@/navigation/rootLayout'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'

interface Opening {
  vehicleId: string
  title?: string
  /** Of the button that closes a modal. */
  closeButtonId?: string
  stackId?: string
}

const aboutVehicle = (name: NameAboutVehicle, {vehicleId, title, closeButtonId}: Opening) => {
  const topBar: TopBarOptions = {
    ...(title && {title: {text: title}}),
    ...(closeButtonId && {leftButtons: [cancelButton(closeButtonId, 'Close')]}),
  }
  // An empty one would take the place of what the screen itself wants there.
  const options = Object.keys(topBar).length > 0 ? {topBar} : undefined
  return screen(name, {vehicleId}, options)
}

/** Shows a screen about the vehicle in place of the map. */
export const pushScreen = (name: NameAboutVehicle, opening: Opening) =>
  ThrottleNavigation.push(DEFAULT_COMPONENT_ID, aboutVehicle(name, opening))

/** Shows a screen about the vehicle over the map. */
export const showModal = (name: NameAboutVehicle, opening: Opening) =>
  ThrottleNavigation.showModal({
    stack: {id: opening.stackId, children: [aboutVehicle(name, opening)]},
  })

const ADDRESS_OVERLAY = 'VehicleAddressBottomCardSheetOverlay'

export const showAddress = (vehicleId: string) =>
  ThrottleNavigation.showOverlay(aboutVehicle(ADDRESS_OVERLAY, {vehicleId}))
