import {maxBy} from 'es-toolkit'

import {startFleet} from '../../simulator/controls/fleet'
import {personId} from '../../simulator/seed/people'
import {type RunningService, startService} from '../../simulator/service/startService'
import {sessionOf, whatsNewRead} from '../browser/session'
import {createFinger} from './finger'
import {isMarker} from './markers'
import {type Phone, startPhone} from './Phone'

const FLEET = {count: 40, intervalMs: 600_000}
/** How many cards to each side have a marker that can grow. */
const REACH = 3

let running: RunningService
let phone: Phone
afterAll(async () => {
  phone?.stop()
  await running?.close()
})

test('a phone draws only the markers that change, and none while another screen covers them', async () => {
  running = await startService()
  const {service} = running
  startFleet(service, service.data.users.get(personId('noor'))!, FLEET)
  const address = `http://localhost:${running.port}`
  phone = await startPhone({
    system: 'android',
    settings: {API_URL: address, GOOGLE_API_KEY_ANDROID: 'any'},
    kept: {...(await sessionOf(address, 'noor')), ...whatsNewRead},
  })
  const {drag, press, settle, until} = createFinger(phone)
  const {markers} = phone.views
  const listMarkers = () => phone.views.all().flatMap(({view}) => (isMarker(view) ? [view] : []))
  const isActive = (name: string) =>
    maxBy(listMarkers(), markers.orderOf)?.props.accessibilityLabel === name
  /** A driving car pulsates, and so does its marker. */
  const isOnlyActiveDrawn = () => markers.countRedrawn() === 1

  await until(() => listMarkers().length === FLEET.count, 'marker for each vehicle')
  await settle()
  await until(isOnlyActiveDrawn, 'pictures in all markers')
  await drag('Fleet 1', {x: -250})
  await until(() => isActive('Fleet 2'), 'next vehicle')
  await settle()
  expect(markers.countRedrawn()).toBeLessThanOrEqual(2 * REACH + 1)

  await press('Search vehicles')
  await until(markers.areStill, 'rest for the phone')
})
