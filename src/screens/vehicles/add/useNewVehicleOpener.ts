import {useEffect, useState} from 'react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import {resetBottomSheetsToVehicleForNewlySelectedVehicle} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import {useCardVehicleIds} from '@/navigation/vehicleSwitcher/switcherCards'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {Logger} from '@/platform/logger/Logger'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

/** Returns the function that opens the details of a new vehicle and selects it on the live map below. The map
 * can only do so once it has a card for the vehicle. */
export function useNewVehicleOpener() {
  const componentId = useHostComponentId()
  const [createdVehicleId, setCreatedVehicleId] = useState<string>()
  const knownIds = useSelector(getSortedVehicleIdsList)
  const index = (useCardVehicleIds() ?? knownIds).findIndex(id => id === createdVehicleId)

  const handOver = useLatestCallback((vehicleId: string) => {
    resetBottomSheetsToVehicleForNewlySelectedVehicle({index, vehicleId})
    // Replaces all screens, because the vehicle cannot be created again.
    const details = screen('AddVehicleDetailsScreen', {vehicleId})
    ForwardNavigation.setStackRoot(componentId, details).catch(Logger.error)
  })
  const isReady = index !== -1
  useEffect(() => {
    if (createdVehicleId !== undefined && isReady) handOver(createdVehicleId)
  }, [createdVehicleId, isReady, handOver])

  return setCreatedVehicleId
}
