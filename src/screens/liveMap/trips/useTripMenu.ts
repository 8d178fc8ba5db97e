import type {RefObject} from 'react'
import type {ViewInstance} from 'react-native'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import {deleteTrip} from '@/state/trips/actions'
import type {TripFacts} from '@/state/trips/tripFacts'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'

import {useSheetVehicleId} from '../selection'
import {formatTripDay, formatTripTimes} from './formatTrip'
import {showTags, useTripDeletion} from './tripActions'

interface TripMenu {
  tripId: string
  facts: TripFacts
  anchor: RefObject<ViewInstance | null>
  /** Shown above the options that every trip has. */
  options?: readonly MenuItem[]
  onDelete?: () => void
}

/** Returns the function that opens the menu of a trip. */
export function useTripMenu() {
  const showActionSheet = useActionSheet()
  const confirmDeletion = useTripDeletion()
  const vehicleId = useSheetVehicleId() ?? ''
  const isAdmin = useVehicleRole(vehicleId) === 'admin'
  return ({anchor, facts, onDelete, options = [], tripId}: TripMenu) => {
    const tag = {
      title: 'Tag',
      onPress: () => showTags({vehicleId, tripId, time: facts.startedAt}),
    }
    const remove = {
      title: 'Delete',
      isDestructive: true,
      onPress: () =>
        confirmDeletion({
          title: 'Delete trip?',
          message: 'Are you sure you want to delete this trip?',
          change: deleteTrip({vehicleId, tripId}),
          onDelete,
        }),
    }
    showActionSheet({
      title: formatTripDay(facts),
      message: formatTripTimes(facts, 'Trip started at'),
      options: [...options, tag, ...(isAdmin ? [remove] : [])],
      anchor,
    })
  }
}
