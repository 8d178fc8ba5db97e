import {baseMap} from '../city/baseMap'
import type {Family} from '../service/Service'
import {trips} from '../trips/endpoints'
import {account} from './account'
import {application} from './application'
import {care} from './care'
import {contacts} from './contacts'
import {devices} from './devices'
import {driveAlerts} from './driveAlerts'
import {events} from './events'
import {fences} from './fences'
import {messages} from './messages'
import {pages} from './pages'
import {pictures} from './pictures'
import {places} from './places'
import {renewals} from './renewals'
import {session} from './session'
import {sharing} from './sharing'
import {speedBands} from './speedBands'
import {vehicles} from './vehicles'

export const families: Family[] = [
  session,
  account,
  vehicles,
  pictures,
  devices,
  sharing,
  trips,
  speedBands,
  driveAlerts,
  fences,
  messages,
  care,
  renewals,
  contacts,
  events,
  application,
  pages,
  baseMap,
  places,
]
