/*
 * Checks the icon lookup for both spellings of types and its fallback: matching is case-sensitive,
 * so 'Incident' gets the bell.
 */
import {notificationIcon} from './notificationIcons'

test.each([
  ['FUEL_ECONOMY', 'fuel', 'surface/notification-screen-icon'],
  ['start', 'route', 'generic/green'],
  ['TRIP_END', 'route', 'generic/red'],
  ['Incident', 'bell', 'surface/notification-screen-icon'],
  [undefined, 'bell', 'surface/notification-screen-icon'],
])('%s has the icon "%s" on %s', (type, name, background) => {
  expect(notificationIcon(type)).toMatchObject({name, background})
})
