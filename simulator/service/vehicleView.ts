import type {MessageCounts, Renewal, VehicleDocument} from '../types'
import type {Message, User, Vehicle} from './data'
import {renewalStatus} from './dueDates'
import {logoUrl} from './insuranceCompanies'
import {OWN_ADDRESS} from './ownAddress'
import type {Service} from './Service'

const messagesOf = ({data}: Service, user: User, vehicle: Vehicle): Message[] =>
  [...data.messages.values()].filter(
    message =>
      message.channel === 'push' &&
      message.userId === user._id &&
      message.vehicleId === vehicle._id,
  )

export function countUnviewed(service: Service, user: User, vehicle: Vehicle): MessageCounts {
  const counts: MessageCounts = {}
  for (const {viewed, source} of messagesOf(service, user, vehicle)) {
    if (!viewed) counts[source] = (counts[source] ?? 0) + 1
  }
  return counts
}

export const pictureUrl = (vehicleId: string, key: string) =>
  `${OWN_ADDRESS}/vehicles/${vehicleId}/avatar/${key}`

/** As it stands in a list of vehicles: without the counts, whose presence opens the live map. */
function listedVehicle(service: Service, user: User, vehicle: Vehicle): VehicleDocument {
  const now = service.clock.now()
  const current = (renewal: Renewal): Renewal => ({...renewal, status: renewalStatus(renewal, now)})
  const {reminders, insurance, userPhoto} = vehicle
  const logo = insurance && logoUrl(insurance.company)
  const impacts = messagesOf(service, user, vehicle).filter(message => message.type === 'incident')
  return {
    ...vehicle,
    ...(userPhoto && {photos: {preview: pictureUrl(vehicle._id, userPhoto.Key)}}),
    ...(reminders && {
      reminders: Object.fromEntries(
        Object.entries(reminders).map(([id, renewal]) => [id, current(renewal)]),
      ),
    }),
    ...(insurance && {
      insurance: {
        ...insurance,
        ...(logo && {logoUrl: logo}),
        reminder: current(insurance.reminder),
      },
    }),
    impactEvents: impacts.map(({_id, viewed}) => ({_id, viewed})),
  }
}

export const singleVehicle = (service: Service, user: User, vehicle: Vehicle): VehicleDocument => ({
  ...listedVehicle(service, user, vehicle),
  unviewedMessageCounts: countUnviewed(service, user, vehicle),
})

/** In the user's own order. */
export const listedVehicles = (service: Service, user: User): VehicleDocument[] =>
  user.account.vehicles.flatMap(({vehicleId}) => {
    const vehicle = service.data.vehicles.get(vehicleId)
    return vehicle ? [listedVehicle(service, user, vehicle)] : []
  })

/** The number of the vehicle's device. */
export const imeiOf = ({imei}: Pick<Vehicle, 'imei'>) =>
  typeof imei === 'string' ? imei : imei?.imei
