import {trimCountry} from '@/components/Address/trimCountry'
import {formatCalendarWithSeconds, formatDate} from '@/platform/dates/dates'
import {
  COMMUNICATION_STATUSES,
  type CommunicationStatus,
  type Vehicle,
} from '@/state/vehicles/vehicle'

/** The texts of the status bar over a vehicle's card, and whether a press on it opens something. */
export interface VehicleStatus {
  state: 'parked' | CommunicationStatus
  title: string
  /** Since when. */
  time?: string
  detail?: string
  /** Shown as a link: a press opens it. */
  isDetailLink: boolean
  hint?: string
}

type Reports = Pick<
  Vehicle,
  | 'isRunning'
  | 'communicationStatus'
  | 'coordinate'
  | 'address'
  | 'locationLastUpdated'
  | 'utcOffset'
>

/** Null if the vehicle has never reported whether it is running. */
export function vehicleStatus(vehicle: Reports): VehicleStatus | null {
  const {isRunning, communicationStatus, locationLastUpdated, utcOffset} = vehicle
  const calendarTime =
    locationLastUpdated && formatCalendarWithSeconds(locationLastUpdated, utcOffset)
  const updatedAt =
    locationLastUpdated &&
    `Updated at ${formatDate(locationLastUpdated, 'timeWithSeconds', utcOffset)}`

  if (isRunning === undefined || isRunning === null) return null
  if (!isRunning) {
    return {
      state: 'parked',
      title: 'Parked',
      time: calendarTime,
      detail: placeOf(vehicle),
      isDetailLink: true,
    }
  }
  switch (communicationStatus) {
    case COMMUNICATION_STATUSES.delayed:
      return {
        state: communicationStatus,
        title: 'Driving',
        detail: updatedAt,
        isDetailLink: false,
        hint: 'Delayed',
      }
    case COMMUNICATION_STATUSES.stopped:
      return {
        state: communicationStatus,
        title: 'Updates stopped',
        detail: calendarTime,
        isDetailLink: false,
        hint: 'Details',
      }
    default:
      return {
        state: COMMUNICATION_STATUSES.onSchedule,
        title: 'Driving',
        detail: updatedAt,
        isDetailLink: true,
      }
  }
}

function placeOf({address, coordinate}: Reports) {
  const place = trimCountry(address ?? '')
  if (place) return place
  return coordinate ? `${coordinate.latitude}, ${coordinate.longitude}` : 'Location unknown'
}
