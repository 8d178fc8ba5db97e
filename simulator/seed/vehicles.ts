import type {User, Vehicle} from '../service/data'
import {namedId} from '../service/random'
import {grantRole} from '../service/roles'
import type {Service} from '../service/Service'
import {garage, PHOTO_KEY, type SeededVehicle, type VehicleName} from './garage'
import {type PersonName, personId} from './people'
import {markTrips, seedTrips} from './trips'

const MINUTE = 60_000

export const vehicleId = (name: VehicleName) => namedId(`vehicle ${name}`)

export const vehicleNames = Object.keys(garage(0)).map(name => ({
  name,
  id: namedId(`vehicle ${name}`),
}))

function userOf({data}: Service, name: PersonName): User {
  const user = data.users.get(personId(name))
  if (!user) throw new Error(`There is no ${name}`)
  return user
}

const INVITATION = namedId('invitation')

export function seedVehicles(service: Service) {
  const {data, clock, drives} = service
  for (const [name, seeded] of Object.entries<SeededVehicle>(garage(clock.now()))) {
    const owner = userOf(service, seeded.owner)
    const {readings, trips: habit} = seeded
    const vehicle: Vehicle = {
      ...seeded.document,
      _id: namedId(`vehicle ${name}`),
      primaryUser: {userId: owner._id},
      ...(Object.keys(readings).length > 0 && {stats: readings}),
    }
    data.vehicles.set(vehicle._id, vehicle)
    grantRole(service, {vehicle, user: owner, role: 'admin'})
    if (!habit) continue
    const trips = seedTrips(service, vehicle, habit)
    if (name === 'commuter') markTrips(trips)
    if (habit.isDriving) drives.start(vehicle, {drivenMs: 12 * MINUTE})
  }

  data.photos.set(PHOTO_KEY, 'painted')

  const shared = data.vehicles.get(vehicleId('shared'))
  if (shared) grantRole(service, {vehicle: shared, user: userOf(service, 'morgan'), role: 'viewer'})
  const family = data.vehicles.get(vehicleId('family'))
  if (family) grantRole(service, {vehicle: family, user: userOf(service, 'lena'), role: 'admin'})
  data.invitations.set(INVITATION, {
    _id: INVITATION,
    shortId: INVITATION.slice(0, 8),
    vehicleId: vehicleId('family'),
    invitationEmailTo: 'robin@example.com',
    role: 'viewer',
    invitedBy: userOf(service, 'morgan')._id,
    shouldCloneAlertSettings: false,
  })
}
