import {CITY_CENTRE, CITY_TIME_ZONE} from '../city/city'
import {namedId} from '../service/random'
import {alertsOf, bandsOf} from '../service/roles'
import type {Service} from '../service/Service'
import type {Contact, Fence, LonLat} from '../types'
import {type PersonName, personId, seededTags} from './people'
import {HOME} from './places'
import {vehicleId} from './vehicles'

const HOUR = 3600
const SIX_BANDS = [
  {speed: 0, color: '#1b9e5a'},
  {speed: 15, color: '#8bc34a'},
  {speed: 30, color: '#f5c518'},
  {speed: 45, color: '#f28c28'},
  {speed: 60, color: '#e0402f'},
  {speed: 75, color: '#8e24aa'},
]
const CONTACTS: (Omit<Contact, '_id'> & {of: PersonName})[] = [
  {of: 'morgan', name: 'Morgan Reyes', phoneNumber: '+13125550142', isSelf: true},
  {of: 'morgan', name: 'Dana Reyes', phoneNumber: '+13125550163', isSelf: false},
  {of: 'sam', name: 'Sam Okafor', phoneNumber: '+14165550118', isSelf: true},
]

const {latitude, longitude} = CITY_CENTRE
const corner = (east: number, north: number): LonLat => [longitude + east, latitude + north]
const on = (days: number[], timeFrom: number, timeTo: number) =>
  days.map(dayOfWeek => ({dayOfWeek, timeFrom, timeTo}))

const FENCES: Omit<Fence, '_id' | 'vehicleId' | 'createdBy' | 'actions' | 'scheduleReferenceTz'>[] =
  [
    {
      type: 'GEO',
      name: 'Home',
      isActive: true,
      event: ['ENTER', 'EXIT'],
      schedule: on([0, 1, 2, 3, 4, 5, 6], 0, 24 * HOUR - 60),
      shape: {
        type: 'CIRCLE',
        radius: 400,
        loc: {type: 'POINT', coordinates: [HOME.latitude, HOME.longitude]},
      },
      zoom: 15,
      tags: [],
    },
    {
      type: 'GEO',
      name: 'Office quarter',
      isActive: true,
      event: ['ENTER'],
      schedule: on([1, 2, 3, 4, 5], 8 * HOUR, 18 * HOUR),
      shape: {
        type: 'POLYGON',
        loc: {
          coordinates: [
            corner(0.004, 0.002),
            corner(0.016, 0.003),
            corner(0.018, 0.011),
            corner(0.009, 0.014),
            corner(0.004, 0.002),
          ],
        },
      },
      zoom: 14.4,
      tags: [seededTags.business],
    },
    {
      type: 'GEO',
      name: 'Old school',
      isActive: false,
      event: ['EXIT'],
      // No editor makes such a zone, but the service may have one.
      schedule: [],
      shape: {
        type: 'CIRCLE',
        radius: 250,
        loc: {type: 'POINT', coordinates: [latitude - 0.015, longitude + 0.01]},
      },
      zoom: 15.5,
      tags: [seededTags.school],
    },
    {
      type: 'TIME',
      name: 'Nights',
      isActive: true,
      event: ['WITHIN'],
      schedule: on([5, 6], 22 * HOUR, 6 * HOUR),
    },
  ]

/** Notification rules, speed bands, fences and contacts. */
export function seedSettings({data, createId}: Service) {
  const owner = personId('morgan')
  const commuter = vehicleId('commuter')

  for (const {of, ...contact} of CONTACTS) {
    const _id = namedId(`contact ${contact.name}`)
    data.contacts.set(_id, {...contact, _id, userId: personId(of)})
  }

  const bands = bandsOf(data, owner, commuter)
  if (bands) bands.bands = SIX_BANDS.map(band => ({...band}))

  const alerts = alertsOf(data, owner, commuter)
  if (alerts) {
    const dana = namedId('contact Dana Reyes')
    alerts.incidentDetection.contacts = {[dana]: dana}
    alerts.speedLimits.enabled = true
    alerts.tripSummary.hardBraking.enabled = true
    alerts.tripSummary.maxSpeed.enabled = true
  }
  // Both are parked at the start, so that their next trip sends notifications.
  for (const [person, vehicle] of [
    ['morgan', 'shared'],
    ['sam', 'only'],
  ] as const) {
    const awaited = alertsOf(data, personId(person), vehicleId(vehicle))
    if (awaited) awaited.tripStart.enabled = awaited.tripEnd.enabled = true
  }
  const silent = alertsOf(data, owner, vehicleId('pickup'))
  if (silent) {
    const {incidentDetection, tripStart, tripEnd, dtc, disconnect, weather, battery} = silent
    const rules = [incidentDetection, tripStart, tripEnd, dtc, disconnect, weather, battery]
    for (const rule of [...rules, silent.speedLimits, ...Object.values(silent.tripSummary)]) {
      rule.enabled = false
    }
  }

  for (const fence of FENCES) {
    const _id = namedId(`fence ${fence.name}`)
    data.fences.set(_id, {
      ...fence,
      _id,
      vehicleId: commuter,
      createdBy: owner,
      vin: data.vehicles.get(commuter)?.vin ?? '',
      actions: ['PUSH'],
      scheduleReferenceTz: CITY_TIME_ZONE,
      schedule: fence.schedule.map(entry => ({_id: createId(), ...entry})),
    })
  }
}
