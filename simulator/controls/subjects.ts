import type {User, Vehicle} from '../service/data'
import type {Service} from '../service/Service'
import {notFound} from '../service/ServiceError'
import {findUserByEmail} from '../service/users'

export function findUser({data}: Service, idOrEmail: string): User {
  const user = data.users.get(idOrEmail) ?? findUserByEmail(data, idOrEmail)
  if (!user) throw notFound(`There is no user ${idOrEmail}`)
  return user
}

export function findVehicle({data}: Service, id: string): Vehicle {
  const vehicle = data.vehicles.get(id)
  if (!vehicle) throw notFound(`There is no vehicle ${id}`)
  return vehicle
}
