import {isEmptyObject, isEqual, isPlainObject, maxBy, partition, uniqBy} from 'es-toolkit'
import {getDistance} from 'geolib'

import {findPlaces} from '../../simulator/city/places'
import {PEOPLE, personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {startService} from '../../simulator/service/startService'
import type {TourGuide} from '../../src/app/tour/tourGuide'
import type {Coordinate} from '../../src/components/Map/map.types'
import {themes} from '../../src/themes/themes'
import {openingOf} from '../tour/openingOf'
import {type ListedStop, listBelow, listedStops} from '../tour/stops'
import {insetsOf} from './device'
import {takesTouches} from './fibers'
import {findCoveredFields, findForeignCapitals, findOddities} from './findOddities'
import {createFinger} from './finger'
import {isMarker} from './markers'
import {middleOf} from './nativeViews'
import {type System, startPhone} from './Phone'
import {listenTo} from './screenReader'
import {lookAtViews} from './touch'
import type {View} from './views'

const isSearch = ({viewName, props}: View) =>
  viewName === 'RNSSearchBar' || ['searchbox', 'combobox'].includes(String(props.role))
const isUnchosen = ({animated, props}: View) => {
  const {accessibilityState} = {...props, ...animated}
  return (
    isPlainObject(accessibilityState) &&
    accessibilityState.checked === false &&
    !accessibilityState.disabled
  )
}

/** Ends what a journey has started. Jest's worker would wait for it, also after a failure. */
let end = async () => {}
afterAll(() => end())

/** Uses the application on a simulated phone of the given system, and opens every screen once. */
export async function travel(system: System) {
  const service = await startService()
  end = service.close
  const phone = await startPhone({
    system,
    settings: {
      ...{API_URL: `http://localhost:${service.port}`, TOUR: '1'},
      PLACE_SEARCH_URL: `http://localhost:${service.port}/place`,
      // Without a key there is no map.
      ...{GOOGLE_API_KEY_ANDROID: 'any', GOOGLE_API_KEY_IOS: 'any'},
    },
  })
  end = async () => {
    phone.stop()
    await service.close()
  }
  const {drag, grab, hold, press, pressView, see, settle, tapAgain, type, typeInto, until} =
    createFinger(phone)
  const found: Record<string, string[]> = {}

  /** Records the failures of a step. */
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
  const {markers} = phone.views
  const listMarkers = () => phone.views.all().flatMap(({view}) => (isMarker(view) ? [view] : []))
  /** Whether the marker that covers the others is that of the Family Bus, and where it is. Both are on the road. */
  const isNextActive = () => {
    const marker = maxBy(listMarkers(), markers.orderOf)
    if (marker?.props.accessibilityLabel !== 'Family Bus') return false
    const {coordinate} = {...marker.props, ...marker.animated}
    const farFrom = (name: 'family' | 'commuter') =>
      getDistance(coordinate as Coordinate, placeOf(name))
    return farFrom('family') < farFrom('commuter')
  }
  let isMarkerStale = false
  /** Stops at the first such fault, because each would take as long to find. */
  async function seeMarkers() {
    if (isMarkerStale) return
    isMarkerStale = true
    await until(() => listMarkers().every(markers.isUpToDate), 'map whose markers are up to date')
    isMarkerStale = false
  }

  async function open(stop: ListedStop) {
    const opening = openingOf(stop, service.service.data)
    await guide().open(phone.main.copy(opening) as typeof opening)
    await settle()
  }
  /** Opens a screen over those that belong below it, and closes them after the step. `act` is told what was there
   * before it. */
  async function stepOn(
    screen: string,
    name: string,
    act: (before: ReadonlySet<number>) => Promise<unknown>,
  ) {
    const stop = listedStops.find(other => other.name === screen || other.caption === screen)!
    const below = listBelow(stop)
    await step(name, async () => {
      for (const other of below.toReversed()) await open(other)
      const before = new Set(phone.views.all().map(({view}) => view.tag))
      await open(stop)
      await act(before)
    })
    for (const {name} of [stop, ...below]) if (isOpen(name)) await guide().close(name)
  }

  /** Types into the search of what has just been opened, and picks something else in its lists. */
  async function searchAndPick(before: ReadonlySet<number>) {
    const listOpened = () =>
      phone.views.all().flatMap(({view}) => (before.has(view.tag) ? [] : [view]))
    const search = listOpened().find(isSearch)
    if (search) {
      for (const text of ['a', '']) {
        await typeInto(search, text)
        await settle()
      }
    }
    // What only has an icon is no row of a list.
    const choice = listOpened().find(view => isUnchosen(view) && phone.views.textOf(view))
    if (choice) {
      await pressView(choice)
      const isChosen = () => !listOpened().some(view => view.tag === choice.tag && isUnchosen(view))
      await until(
        () => phone.alerts().length > 0 || isChosen(),
        `effect of ${phone.views.textOf(choice)}`,
      )
      for (const alert of phone.alerts()) alert.answer()
      await settle()
    }
  }

  /** Looks at what has been opened, and uses it. */
  async function tryOut(before: ReadonlySet<number>) {
    await seeMarkers()
    const oddities = [...findOddities(phone.views, system), ...listenTo(phone).faults]
    if (system === 'android') {
      phone.moveKeyboard(true)
      await settle()
      oddities.push(...findCoveredFields(phone.views.all()))
      oddities.push(...findForeignCapitals(phone.views.all(), phone.views.textOf))
      phone.moveKeyboard(false)
    }
    for (const alert of phone.alerts()) {
      oddities.push(`An alert: ${alert.title}`)
      alert.answer()
    }
    await searchAndPick(before)
    if (oddities.length > 0) throw new Error(oddities.join(' '))
  }

  async function visit(stops: readonly ListedStop[]) {
    for (const {name} of stops) await stepOn(name, name, tryOut)
  }

  // Screens for users without a vehicle would close as soon as Morgan, who has some, has signed in.
  const [beforeSignIn, afterSignIn] = partition(
    uniqBy(listedStops, ({name}) => name),
    ({as}) => as !== undefined,
  )

  /** The status bar has another height when the phone is turned, folded or shared by two applications. */
  async function lookBelowStatusBar() {
    const window = phone.views.all().find(({view}) => view.viewName === 'RNCSafeAreaProvider')!
    const insets = insetsOf(false)
    for (const top of [insets.top, 31, insets.top]) {
      phone.views.sendEvent(window.view.tag, 'topInsetsChange', {insets: {...insets, top}})
      const isBelow = () => phone.views.all().some(({view}) => view.props.paddingTop === top)
      await until(isBelow, `sign-in below a status bar of ${top} points`)
    }
  }

  async function signIn() {
    const {identity, password} = PEOPLE.morgan
    await visit(beforeSignIn)
    await press('Sign in')
    await press('Sign In')
    await see('Password is required.')
    const {faults} = listenTo(phone)
    await type('Email', identity.email)
    await type('Password', 'a wrong one')
    await press('Sign In')
    const alert = await until(() => phone.alerts()[0], 'alert')
    alert.answer()
    await type('Password', password)
    await press('Sign In')
    await see('Blue Comet')
    if (faults.length > 0) throw new Error(faults.join(' '))
  }

  async function parkAndDriveOff() {
    await press('Close')
    const {data, drives} = service.service
    const vehicle = data.vehicles.get(vehicleId('commuter'))!
    const shows = (color: 'generic/blue' | 'generic/green') => () => {
      const marker = listMarkers().find(({props}) => props.accessibilityLabel === 'Blue Comet')
      const number = Number(themes['quorvel-light'][color].replace('#', '0xff'))
      // Android's colours have a sign.
      const shown = `"backgroundColor":${system === 'ios' ? number : number | 0}`
      return marker && markers.pictureOf(marker).includes(shown)
    }
    await until(shows('generic/green'), 'car on the road')
    drives.park(vehicle._id)
    await until(shows('generic/blue'), 'parked car')
    await until(markers.areStill, 'rest for the phone')
    drives.start(vehicle)
    await until(shows('generic/green'), 'car that has driven off')
  }

  async function lookAtTrips() {
    await drag('Blue Comet', {x: -250})
    // The user leaves before the cards have come to rest.
    phone.leave()
    await settle()
    phone.comeBack()
    await until(isNextActive, 'active marker of the next one')
    // Android would go back to where the camera was whenever it is drawn again.
    const isFree = () => system === 'ios' || animatedWith('camera').every(({camera}) => !camera)
    await until(isFree, 'camera that is free')
    // They stay where they are once React has their places, and the animation has dropped them.
    const isSettled = (view: View) => isEmptyObject(view.animated)
    const card = await see('Family Bus')
    await until(() => phone.views.around(card).every(isSettled), 'rest of the cards')
    await press('Trips', {below: 'Family Bus'})
    await until(() => isOpen('TripsBottomSheet'), 'trips')
    await press('Back to the vehicle')
    await until(() => !isOpen('TripsBottomSheet'), 'way back from the trips')
  }

  /** On iPhones the system draws it. */
  async function openActionSheet() {
    await press('Menu', {below: 'Family Bus'})
    await see('Cancel')
    await settle()
    const {faults, stops} = listenTo(phone)
    await press('Cancel')
    const [first] = stops
    if (!first || takesTouches(first.view)) faults.push('It begins with what closes it.')
    if (faults.length > 0) throw new Error(faults.join(' '))
    await press('Menu', {below: 'Family Bus'})
    const {tag} = await see('Cancel')
    phone.goBack()
    await until(() => !phone.views.withTag(tag), 'way back from the action sheet')
  }

  async function tapWhereSomethingOpens() {
    const first = await press('Reminder')
    // Then there is a choice where the finger still is.
    await see('1 week before')
    await tapAgain(first)
    await settle()
    if (!isOpen('RenewalReminderScreen')) throw new Error('The second tap has chosen something.')
  }
  async function tapTwice() {
    await tapAgain(await press('Select All'))
    await settle()
    // Whether the second tap has undone the first.
    await see('Deselect All')
  }

  async function searchPlace() {
    const field = 'Search by address, city, zip code'
    await press(field)
    await type(field, '412 Ce')
    await press(findPlaces('412 Ce')[0]!.description)
    await until(() => phone.views.all().every(({view}) => !isSearch(view)), 'map of the place')
  }

  const seeEntered = (text: string) =>
    until(() => phone.views.all().some(({view}) => view.props.text === text), text)
  async function renewWindow() {
    await type('Name', 'Plates')
    await seeEntered('Plates')
    await phone.renewWindow()
    await seeEntered('Plates')
  }

  async function renewWindowAfterVin() {
    await type('Text input field', '1HGCV1F34MA512345')
    await see('Match Found: 2021 Honda Accord')
    await phone.renewWindow()
    await see('Match Found: 2021 Honda Accord')
  }

  /** Whether a finger in the middle of such a view touches it. */
  function isInReach(viewName: string) {
    const {all, hitItself} = lookAtViews(phone, system === 'ios')
    return all.some(
      ({box, view}) => view.viewName === viewName && hitItself(middleOf(box))?.view === view,
    )
  }
  async function openWheel() {
    if (isInReach('RNDateTimePicker')) throw new Error('The wheel is there before it is asked for.')
    await type('Text input field', 'Nights')
    await press('Start Time')
    await until(() => isInReach('RNDateTimePicker'), 'wheel with the time')
    await until(() => !phone.keyboard.field(), 'way of the keyboard')
  }

  async function openNotification() {
    await press('Hard braking')
    await until(() => isOpen('AlertsBottomCardSheetOverlay'), 'card of the notification')
    await guide().close('AlertsBottomCardSheetOverlay')
  }
  /** It is in the last row of a page, where the keyboard opens. */
  async function enterEngine() {
    await typeInto(await see('Not Provided', {below: 'Engine'}), '1.6L')
    await seeEntered('1.6L')
  }
  async function enterCost() {
    await typeInto(await see('Text input field', {below: 'Cost of Service'}), '1500')
    await see('$15.00')
  }
  async function setSpeedBand() {
    const handle = 'Band 6'
    const speed = () => {
      const shown = phone.views.all().find(({view}) => view.props.accessibilityLabel === handle)
      const {accessibilityValue} = {...shown?.view.props, ...shown?.view.animated}
      return isPlainObject(accessibilityValue) ? Number.parseInt(accessibilityValue.text, 10) : NaN
    }
    const before = speed()
    await press('Increase')
    await until(() => speed() === before + 1, 'step of a tap')
    await hold('Increase', () => until(() => speed() > before + 4, 'steps of a held button'))
    // In its middle stands a number.
    await drag(handle, {x: -60})
    await until(() => speed() < before, 'speed that follows the finger')
  }
  async function openMapSettings() {
    await press('Map settings')
    await until(() => isOpen('MapSettingsBottomSheetOverlay'), 'settings of the map')
    await guide().close('MapSettingsBottomSheetOverlay')
  }
  async function openTrips() {
    await press('Trips', {below: 'Family Bus'})
    await see('Trip Timeline')
  }
  async function closeTripsWithBack() {
    await openTrips()
    // They have only just been drawn.
    phone.goBack()
    await openTrips()
    const held = await grab('Trip Timeline')
    await held.move({y: 40})
    phone.goBack()
    await held.move({y: -20})
    held.lift()
    await until(() => !isOpen('TripsBottomSheet'), 'way back from the trips that were held')
  }
  async function renewWindowWhileClosing() {
    await openTrips()
    await until(() => isOpen('TripsBottomSheet'), 'trips')
    phone.goBack()
    await phone.renewWindow()
    await openMapSettings()
    if (isOpen('TripsBottomSheet')) throw new Error('The trips are open again.')

    await press('Map settings')
    await until(() => isOpen('MapSettingsBottomSheetOverlay'), 'settings of the map')
    phone.goBack()
    await phone.renewWindow()
    await openMapSettings()
  }
  async function pressAfterLostTouch() {
    await hold('Hard braking', async () => {
      const {tag} = await see('Hard braking')
      if (system === 'android') phone.goBack()
      else await guide().close('AlertsScreen')
      await until(() => !phone.views.withTag(tag), 'way of what is held')
    })
    await openMapSettings()
  }
  async function sortVehicles() {
    const {account} = service.service.data.users.get(personId('morgan'))!
    const listOrder = () => account.vehicles.map(entry => entry.vehicleId)
    const [first, second, ...others] = listOrder()
    await press('Edit')
    // The list lifts no row before it has measured and placed them all.
    const isPlaced = () => animatedWith('position').some(({position}) => position === 'absolute')
    await until(isPlaced, 'list that can be sorted')
    const [row, next] = [await see('Blue Comet'), await see('Family Bus')]
    const boxOf = (view: View) => lookAtViews(phone, system === 'ios').placeOf(view)!.box
    const held = await grab('Blue Comet')
    const [{left}, {top}] = [boxOf(row), boxOf(next)]
    await until(() => boxOf(row).left !== left, 'row that is lifted')
    await held.move({y: 90})
    await until(() => boxOf(next).top < top - 45, 'room for the row')
    held.lift()
    await until(() => isEqual(listOrder(), [second, first, ...others]), 'new order')
  }
  async function endSharing() {
    const {account} = service.service.data.users.get(personId('lena'))!
    const isShared = () => account.vehicles.some(entry => entry.vehicleId === vehicleId('family'))
    await press(system === 'ios' ? 'Remove Access' : 'REMOVE ACCESS')
    const question = await until(() => phone.alerts()[0], 'question')
    question.answer()
    await until(() => !isShared(), 'end of the access')
  }
  async function leaveWithNumber() {
    await type('Not Provided', '3125550199')
    await guide().close('AccountScreen')
    const {account} = service.service.data.users.get(personId('morgan'))!
    await until(() => account.phoneNumber === '+1 312-555-0199', 'saved phone number')
  }

  const isStarted = await step('start', () => see('Password'))
  if (isStarted && system === 'android') await step('status bar', lookBelowStatusBar)
  if (isStarted && (await step('sign-in', signIn))) {
    await step('a car that parks and drives off', parkAndDriveOff)
    await step('trips of the next vehicle', lookAtTrips)
    if (system === 'android') {
      await step('action sheet', openActionSheet)
      await step('another window while something closes', renewWindowWhileClosing)
      await step('trips that Back closes', closeTripsWithBack)
    }
    await stepOn('AddRenewalScreen', 'second tap on what has opened', tapWhereSomethingOpens)
    await stepOn('IncidentDetectionVehiclesScreen', 'second tap', tapTwice)
    await stepOn('GeoZoneLocationScreen', 'search for a place', searchPlace)
    if (system === 'android') await stepOn('AddRenewalScreen', 'another window', renewWindow)
    if (system === 'android') {
      await stepOn('AddVehicleScreen', 'vehicle found before another window', renewWindowAfterVin)
    }
    // Android shows a dialog instead.
    if (system === 'ios') await stepOn('CurfewScreen', 'time of a curfew', openWheel)
    await stepOn('AlertsScreen', 'notification', openNotification)
    await stepOn('CareEventCompleteScreen', 'cost of a service', enterCost)
    await stepOn('without a decodable VIN', 'engine of a car', enterEngine)
    await stepOn('SpeedBandsScreen', 'start of a speed band', setSpeedBand)
    await stepOn('ApiNoticeBannerOverlay', 'map beside a notice', openMapSettings)
    await stepOn('AccountScreen', 'phone number', leaveWithNumber)
    await stepOn('AlertsScreen', 'lost touch', pressAfterLostTouch)
    await visit(afterSignIn)
    await stepOn('GarageScreen', 'order of the vehicles', sortVehicles)
    await stepOn('ShareVehicleUserScreen', 'end of a share', endSharing)
  }
  return found
}
