/*
 * Maps the type of a notification or trip event to an icon name, its size and the theme key of the
 * disc behind it. A table with one row per icon is flattened once, when the module loads, into a
 * map by type. The lookup answers from that map, or with the bell.
 */
import type {IconName} from '@/icons/drawings'
import type {Theme} from '@/themes/themes'

interface IconOnDisc {
  name: IconName
  size: number
  background: keyof Pick<
    Theme,
    'surface/notification-screen-icon' | 'generic/green' | 'generic/red' | 'marker/impact'
  >
}

const plain = (name: IconName, size = 28): IconOnDisc => ({
  name,
  size,
  background: 'surface/notification-screen-icon',
})

const OTHER = plain('bell')

/** Notifications and events of a trip have different types for the same thing. */
const icons: readonly (readonly [IconOnDisc, ...types: string[]])[] = [
  [plain('geoZone', 26), 'geo', 'GEO_FENCE'],
  [plain('clock'), 'time', 'TIME_FENCE'],
  [plain('speedometer'), 'maxSpeed', 'MAX_SPEED', 'SPEED_LIMIT_THRESHOLD_EXCEEDED'],
  [plain('rapidAcceleration'), 'hardAccel', 'hardAcceleration', 'HARD_ACCELERATION'],
  [plain('hardBraking'), 'hardBraking', 'HARD_BRAKING'],
  [plain('road'), 'milesDriven', 'MILES_DRIVEN'],
  [plain('idling'), 'idleTime', 'idleEvent', 'IDLE_TIME'],
  [plain('fuel', 24), 'lowFuel', 'LOW_FUEL', 'fuelEcon', 'FUEL_ECONOMY'],
  [plain('battery'), 'battery', 'BATTERY_LOW', 'BATTERY_CRITICAL'],
  [{...plain('route'), background: 'generic/green'}, 'start', 'TRIP_START'],
  [{...plain('route'), background: 'generic/red'}, 'end', 'TRIP_END'],
  [{...plain('impact'), background: 'marker/impact'}, 'incident', 'INCIDENT'],
  [plain('engine'), 'mil', 'MIL'],
  [plain('weather', 24), 'weather_alert_vehicle', 'WEATHER_ALERT_VEHICLE'],
]

/**
 * Gives one entry per type, and all types of a row share one icon object: 'lowFuel' and
 * 'FUEL_ECONOMY' both get the fuel icon of size 24. If a type stood in two rows, the later row
 * would win.
 */
const iconsByType = new Map(icons.flatMap(([icon, ...types]) => types.map(type => [type, icon])))

export const notificationIcon = (type: string | undefined): IconOnDisc =>
  (type !== undefined && iconsByType.get(type)) || OTHER
