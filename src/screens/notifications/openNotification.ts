import {getTopBarBackgroundColor} from '@/components/CareEventStatus/getTopBarBackgroundColor'
import {openImpact} from '@/components/MessageBanner/openImpact'
import {BottomSheetContextRegistry} from '@/components/Sheet/bottomSheetContextRegistry'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screenHost} from '@/navigation/host/screenHost'
import {type OpenedComponent, screen} from '@/navigation/rootLayout'
import {addViewedAlert} from '@/state/banners/actions'
import {setProps} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {PREFERRED_ROUTE_OPTIONS, setPreferredRouteOption} from '@/state/map/actions'
import {
  type PathParameter,
  parseRoute,
  type Route,
  type RoutePattern,
} from '@/state/router/parseRoute'
import {getStore} from '@/state/store'
import type {Theme} from '@/themes/themes'

const ALERTS_SCREEN = 'AlertsScreen'

interface Place {
  /** The vehicle whose notifications are listed. */
  vehicleId: string
  theme: Theme
}

type Opening<Parameter extends string> = (route: Route<Parameter>, place: Place) => void
/** The pattern of the route is unknown to the compiler here. Method syntax allows the call. */
type AnyOpening = {open(route: Route, place: Place): void}['open']

const openings: {readonly [Pattern in RoutePattern]: Opening<PathParameter<Pattern>>} = {
  '/:vehicleId/battery': (_, {vehicleId}) => showModal(screen('BatteryStatusScreen', {vehicleId})),
  '/:vehicleId/trouble-codes': ({props: {vehicleId}}) =>
    showModal(screen('MILScreen', {vehicleId})),
  '/:vehicleId/drive/trip-incident': ({path, props}, {theme}) => {
    openImpact(props, theme)
    // A banner may be about the same impact. Banners about other subjects cannot be opened from here.
    getStore().dispatch(addViewedAlert({message: {href: path}}))
  },
  '/:vehicleId/drive/trip-details': openTrip,
  '/:vehicleId/care': ({props: {vehicleId}}) => push(screen('CareScreen', {vehicleId})),
  '/:vehicleId/care/:careEventId': ({props: {vehicleId, careEventId, status}}, {theme}) =>
    push(
      screen(
        'CareEventScreen',
        {vehicleId, careEventId},
        {topBar: {background: {color: getTopBarBackgroundColor(status, theme)}}},
      ),
    ),
  '/weather-snapshot/:weatherAlertId': ({props: {weatherAlertId}}) =>
    push(screen('WeatherAlertTimelineScreen', {weatherAlertId})),
  '/:vehicleId/': backToMap,
  '/:vehicleId/home': backToMap,
  '/:vehicleId/onboard': backToMap,
  '/:vehicleId/vehicle': backToMap,
  '/:vehicleId/vehicle/details': backToMap,
  '/password-new': backToMap,
  '/invitation': backToMap,
  '/payment-failure': backToMap,
  '/': backToMap,
}

const push = (opened: OpenedComponent) => ThrottleNavigation.push(ALERTS_SCREEN, opened)
const showModal = (opened: OpenedComponent) =>
  ThrottleNavigation.showModal({stack: {children: [opened]}})

/** The live map lies below the notifications. */
function backToMap() {
  screenHost.pop(ALERTS_SCREEN)
}

/** Trips are shown in a sheet over the map. */
function openTrip({props}: Route<'vehicleId'>) {
  const {dispatch, getState} = getStore()
  const {vehicleId, time, routeOption} = props
  const preferred = Object.entries(PREFERRED_ROUTE_OPTIONS).find(([name]) => name === routeOption)
  if (preferred) dispatch(setPreferredRouteOption(preferred[1]))
  dispatch(setProps(selectAppInstanceId(getState())!, 'TripsBottomSheet', {vehicleId, time}))
  BottomSheetContextRegistry.get('TripsBottomSheet')?.present()
  backToMap()
}

/** Opens what a notification is about. Without an address that is known, goes back to the map. */
export function openNotification(href: string | undefined, place: Place) {
  const table: Readonly<Record<RoutePattern, AnyOpening>> = openings
  const route = href === undefined ? undefined : parseRoute(href)
  if (route) table[route.pattern](route, place)
  else backToMap()
}
