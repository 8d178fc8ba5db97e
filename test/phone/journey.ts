import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import {maxBy, partition, uniqBy} from 'es-toolkit'
import {getDistance} from 'geolib'

import {PEOPLE} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {startService} from '../../simulator/service/startService'
import type {TourGuide} from '../../src/app/tour/tourGuide'
import type {Coordinate} from '../../src/components/Map/map.types'
import {openingOf} from '../tour/openingOf'
import {type ListedStop, listedStops} from '../tour/stops'
import {findCoveredFields, findOddities} from './findOddities'
import {createFinger} from './finger'
import {type System, startPhone} from './Phone'
import {INSETS} from './views'

const BUILDS = process.env.PHONE_BUILDS || join(__dirname, '../../build/phones')

function bundleOf(system: System) {
  const folder = join(BUILDS, '_expo/static/js', system)
  return join(folder, readdirSync(folder)[0]!)
}

/** Uses the application as it runs on a phone of the given system, and opens everything in it once. */
export async function travel(system: System) {
  const service = await startService()
  const phone = startPhone({
    system,
    bundleFile: bundleOf(system),
    settings: {
      ...{API_URL: service.service.address, TOUR: '1'},
      // Without a key there is no map.
      ...{GOOGLE_API_KEY_ANDROID: 'any', GOOGLE_API_KEY_IOS: 'any'},
    },
  })
  const {drag, press, see, settle, type, until} = createFinger(phone)
  const found: Record<string, string[]> = {}

  /** Keeps what has gone wrong meanwhile. */
  async function step(name: string, take: () => Promise<unknown>) {
    const failure = await take().then(
      () => [],
      reason => [String(reason)],
    )
    const troubles = [...failure, ...phone.takeTroubles()]
    if (troubles.length > 0) found[name] = troubles
    return failure.length === 0
  }

  const guide = () => phone.main.global.tourGuide as unknown as TourGuide
  const isOpen = (name: string) => guide().listOpen().includes(name)

  /** What has been animated in the views that have the given among it. */
  const animatedWith = (name: string) =>
    phone.views.all().flatMap(({view: {animated}}) => (name in animated ? [animated] : []))
  const placeOf = (name: 'family' | 'commuter'): Coordinate => {
    const {lat, lon} = service.service.data.vehicles.get(vehicleId(name))!.stats!.location!.value
    return {latitude: lat, longitude: lon}
  }
  /** Whether the marker on top of the others is that of the Family Bus. Both vehicles are on the road. */
  const isNextActive = () => {
    const marker = maxBy(animatedWith('zIndex'), ({zIndex}) => Number(zIndex))
    if (!marker) return false
    const farFrom = (name: 'family' | 'commuter') =>
      getDistance(marker.coordinate as Coordinate, placeOf(name))
    return farFrom('family') < farFrom('commuter')
  }

  async function open(stop: ListedStop) {
    const below = listedStops.find(({name}) => name === stop.over)
    if (below) await open(below)
    const opening = openingOf(stop, service.service.data)
    await guide().open(phone.main.copy(opening) as typeof opening)
    await settle()
  }

  async function visit(stops: readonly ListedStop[]) {
    for (const stop of stops) {
      await step(stop.name, async () => {
        await open(stop)
        const oddities = findOddities(phone.views.all())
        if (system === 'android') {
          phone.moveKeyboard(true)
          await settle()
          oddities.push(...findCoveredFields(phone.views.all()))
          phone.moveKeyboard(false)
        }
        for (const alert of phone.alerts()) {
          oddities.push(`An alert: ${alert.title}`)
          alert.answer()
        }
        for (const name of [stop.name, stop.over]) {
          if (name && isOpen(name)) await guide().close(name)
        }
        if (oddities.length > 0) throw new Error(oddities.join(' '))
      })
    }
  }

  // What is there for who has no vehicle would leave as soon as Morgan, who has some, has signed in.
  const [beforeSignIn, afterSignIn] = partition(
    uniqBy(listedStops, ({name}) => name),
    ({as}) => as !== undefined,
  )

  async function lookBelowStatusBar() {
    const {above} = await see('Password')
    if (above.every(({props}) => props.paddingTop !== INSETS.top)) {
      throw new Error('The sign-in lies under the status bar.')
    }
  }

  async function signIn() {
    const {identity, password} = PEOPLE.morgan
    await visit(beforeSignIn)
    await press('Sign in')
    await type('Email', identity.email)
    await type('Password', 'a wrong one')
    await press('Sign In')
    const alert = await until(() => phone.alerts()[0], 'alert')
    alert.answer()
    await type('Password', password)
    await press('Sign In')
    await see('Blue Comet')
  }

  async function lookAtTrips() {
    await press('Close')
    await drag('Blue Comet', -250)
    await until(isNextActive, 'active marker of the next one')
    // Android would go back to where the camera was whenever it is drawn again.
    const isFree = () => system === 'ios' || animatedWith('camera').every(({camera}) => !camera)
    await until(isFree, 'camera that is free')
    await press('Trips', 'Family Bus')
    await until(() => isOpen('TripsBottomSheet'), 'trips')
    await press('Back to the vehicle')
    await until(() => !isOpen('TripsBottomSheet'), 'way back from the trips')
  }

  const isStarted = await step('start', () => see('Password'))
  if (isStarted && system === 'android') await step('status bar', lookBelowStatusBar)
  if (isStarted && (await step('sign-in', signIn))) {
    await step('trips of the next vehicle', lookAtTrips)
    await visit(afterSignIn)
  }
  phone.stop()
  await service.close()
  return found
}
