import {namedId} from '../service/random'
import type {Service} from '../service/Service'
import type {CareEvent} from '../types'
import {vehicleId} from './vehicles'

const DAY = 86_400_000

type Seeded = Pick<CareEvent, 'displayName' | 'serviceCenter'> & {
  status: 'pending' | 'completed' | 'skipped'
  dueInDays: number
  dueInMiles: number
  done?: Pick<CareEvent, 'pricePaid' | 'notes'>
}

export const careEventId = (name: string) => namedId(`care ${name}`)

/** One of each status; upcoming and overdue follow from the dates and the odometer. */
const EVENTS: Seeded[] = [
  {
    displayName: 'Brake inspection',
    serviceCenter: 'Foundry Street Garage',
    status: 'pending',
    dueInDays: -6,
    dueInMiles: 2000,
  },
  {
    displayName: 'Oil change',
    serviceCenter: 'Foundry Street Garage',
    status: 'pending',
    dueInDays: 90,
    dueInMiles: 300,
  },
  {
    displayName: 'New tires',
    serviceCenter: 'Harbour Tires',
    status: 'pending',
    dueInDays: 200,
    dueInMiles: 9000,
  },
  {
    displayName: 'Tire rotation',
    serviceCenter: 'Harbour Tires',
    status: 'completed',
    dueInDays: -60,
    dueInMiles: -1500,
    done: {
      pricePaid: 45.99,
      notes: 'Left front tire is worn on the inside.\nCheck again in spring.',
    },
  },
  {
    displayName: 'Cabin filter',
    serviceCenter: '',
    status: 'skipped',
    dueInDays: -30,
    dueInMiles: -700,
  },
]

export function seedCare({data, clock}: Service) {
  const vehicle = data.vehicles.get(vehicleId('commuter'))
  if (!vehicle) return
  const odometer = Math.round(vehicle.stats?.odometer?.computed ?? 0)
  const inDays = (days: number) => new Date(clock.now() + days * DAY).toISOString()
  for (const {displayName, serviceCenter, status, dueInDays, dueInMiles, done} of EVENTS) {
    const _id = careEventId(displayName)
    data.careEvents.set(_id, {
      _id,
      vehicleId: vehicle._id,
      displayName,
      serviceCenter,
      status,
      origin: 'manual',
      dueMiles: odometer + dueInMiles,
      notifyMiles: odometer + dueInMiles - 500,
      dueDate: inDays(dueInDays),
      notifyDate: inDays(dueInDays - 14),
      ...(done && {...done, completedAt: inDays(dueInDays), odometer: odometer + dueInMiles}),
    })
  }
}
