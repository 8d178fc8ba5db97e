import type {PathParameter, RoutePattern} from '@/state/router/parseRoute'

import * as linked from './linkedScreens'
import type {AnyRouteHandler, RouteHandler} from './routeHandler'
import {vehiclesRoot} from './vehiclesRoot'

const handlers: {readonly [Pattern in RoutePattern]: RouteHandler<PathParameter<Pattern>>} = {
  '/password-new': linked.passwordReset,
  '/invitation': linked.invitation,
  '/payment-failure': linked.paymentFailure,
  '/:vehicleId/drive/trip-details': linked.tripDetails,
  '/:vehicleId/battery': linked.batteryStatus,
  '/:vehicleId/trouble-codes': linked.troubleCodes,
  '/:vehicleId/onboard': linked.onboarding,
  '/:vehicleId/drive/trip-incident': linked.impact,
  '/:vehicleId/care': linked.care,
  '/:vehicleId/care/:careEventId': linked.careEvent,
  '/:vehicleId/': vehiclesRoot,
  '/:vehicleId/home': vehiclesRoot,
  '/:vehicleId/vehicle': vehiclesRoot,
  '/:vehicleId/vehicle/details': linked.vehicleDetails,
  '/weather-snapshot/:weatherAlertId': linked.weatherSnapshot,
  '/': vehiclesRoot,
}

/** What each address opens. Addresses are matched in the order of `ROUTE_PATTERNS`. */
export const routeTable: Readonly<Record<RoutePattern, AnyRouteHandler>> = handlers
