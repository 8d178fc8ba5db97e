import type {Family} from '../service/Service'
import {trips} from '../trips/endpoints'
import {account} from './account'
import {application} from './application'
import {session} from './session'
import {vehicles} from './vehicles'

export const families: Family[] = [session, account, vehicles, trips, application]
