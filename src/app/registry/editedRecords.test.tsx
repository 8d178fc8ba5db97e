import {act, fireEvent, screen as page, render, waitFor} from '@testing-library/react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {HostedScreens} from '@/navigation/host/HostedScreens'
import {hostState} from '@/navigation/host/hostState'
import {screenHost} from '@/navigation/host/screenHost'
import {DEFAULT_COMPONENT_ID, type OpenedComponent, screen} from '@/navigation/rootLayout'
import {CareEventCompleteScreen} from '@/screens/care/careEvent/CareEventCompleteScreen'
import {CareEventDismissScreen} from '@/screens/care/careEvent/CareEventDismissScreen'
import {CareEventEditScreen} from '@/screens/care/careEvent/CareEventEditScreen'
import {EditInsuranceScreen} from '@/screens/care/insurance/EditInsuranceScreen'
import {EditRenewalScreen} from '@/screens/care/renewals/EditRenewalScreen'
import {IncidentDetectionContactEditScreen} from '@/screens/impacts/recipients/IncidentDetectionContactEditScreen'
import {CurfewScreen} from '@/screens/notificationSettings/curfews/CurfewScreen'
import {GeoZoneScreen} from '@/screens/notificationSettings/geoZones/GeoZoneScreen'
import {SpeedBandsScreen} from '@/screens/notificationSettings/speedBands/SpeedBandsScreen'
import {TripTagEditScreen} from '@/screens/trips/TripTagEditScreen'
import {EditVehicleDetailsScreen} from '@/screens/vehicles/EditVehicleDetailsScreen/EditVehicleDetailsScreen'
import {ShareVehicleUserScreen} from '@/screens/vehicles/sharing/ShareVehicleUserScreen'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'

import {careEventId} from '../../../simulator/seed/care'
import {personId, seededTags} from '../../../simulator/seed/people'
import {vehicleId as idOf} from '../../../simulator/seed/vehicles'
import type {Data} from '../../../simulator/service/data'
import {namedId} from '../../../simulator/service/random'
import {bandsOf} from '../../../simulator/service/roles'
import {startSignedIn} from '../../../test/startSignedIn'
import {screenChain, topBarComponentChain} from '../wrappers/chains'
import {registerNavigationComponents} from './registerNavigationComponents'
import {NavigationComponentRegistry} from './topBarComponents'

/** A form for a record that two people change at the same time. */
interface Editor {
  form: OpenedComponent
  /** The form is pushed over a list, and has no window of its own. */
  isPushed?: boolean
  find: (data: Data) => object | undefined
  remove: (data: Data) => void
  /** What the user writes in the form, and what becomes of it. */
  write: (text: string) => Promise<void>
  toMine: (text: string) => object
  save?: string
  /** Also what cannot be read. */
  theirs: object
  /** The name that the user sees. */
  name: string
}

const press = async (name: string) => {
  fireEvent.click(await page.findByRole('button', {name}))
}
const into = (placeholder: string) => async (value: string) => {
  const [field] = await page.findAllByPlaceholderText(placeholder)
  fireEvent.change(field!, {target: {value}})
}

/** Like a day without hours, no date that the application reads. */
const SECONDS = 1_709_294_400

const vehicleId = idOf('commuter')
const pickup = idOf('pickup')
const family = idOf('family')
const classic = idOf('classic')
const dana = namedId('contact Dana Reyes')

const service = (
  name: string,
  toForm: (ids: {vehicleId: string; careEventId: string}) => OpenedComponent,
) => ({
  form: toForm({vehicleId, careEventId: careEventId(name)}),
  find: ({careEvents}: Data) => careEvents.get(careEventId(name)),
  remove: ({careEvents}: Data) => careEvents.delete(careEventId(name)),
  theirs: {notes: 'Bring the key.', dueDate: SECONDS},
  name: 'service',
})

const fence = (name: string, toForm: (fenceId: string) => OpenedComponent) => ({
  form: toForm(namedId(`fence ${name}`)),
  find: ({fences}: Data) => fences.get(namedId(`fence ${name}`)),
  remove: ({fences}: Data) => fences.delete(namedId(`fence ${name}`)),
  theirs: {isActive: false, schedule: [{dayOfWeek: 6, timeFrom: null, timeTo: null}]},
})

const rolesOfLena = ({users}: Data) => users.get(personId('lena'))!.account.vehicles
const tagsIn = ({users}: Data) => users.get(personId('morgan'))!.account.tripLegTags!

const editors: Record<string, Editor> = {
  'a renewal': {
    form: screen('EditRenewalScreen', {vehicleId: pickup, renewalId: '3c4d'}),
    find: ({vehicles}) => vehicles.get(pickup)!.reminders!['3c4d'],
    remove: ({vehicles}) => delete vehicles.get(pickup)!.reminders!['3c4d'],
    write: into('Renewal Name'),
    toMine: name => ({name}),
    theirs: {event_at: '2031-03-01T12:00:00.000Z', set_at: SECONDS},
    name: 'renewal',
  },
  'an insurance card': {
    form: screen('EditInsuranceScreen', {vehicleId}),
    find: ({vehicles}) => vehicles.get(vehicleId)!.insurance ?? undefined,
    remove: ({vehicles}) => delete vehicles.get(vehicleId)!.insurance,
    write: into('#'),
    toMine: policy_number => ({policy_number}),
    theirs: {agent_name: 'Bo', start: SECONDS},
    name: 'insurance card',
  },
  'a planned service': {
    ...service('Oil change', ids => screen('CareEventEditScreen', ids)),
    write: into('Service Center'),
    toMine: serviceCenter => ({serviceCenter, status: 'pending'}),
  },
  'a service that is done': {
    ...service('New tires', ids => screen('CareEventCompleteScreen', ids)),
    write: into('Not Provided'),
    save: 'Complete',
    toMine: displayName => ({displayName, status: 'completed'}),
  },
  'a service that is put off': {
    ...service('Brake inspection', ids => screen('CareEventDismissScreen', ids)),
    write: () => press('Next Week'),
    // In the phone's time zone, not the service's.
    toMine: () => ({notifyDate: expect.not.stringContaining('2024')}),
  },
  'a tag': {
    form: screen('TripTagEditScreen', {tagId: seededTags.school}),
    find: data => tagsIn(data)[seededTags.school],
    remove: data => delete tagsIn(data)[seededTags.school],
    write: into('Name'),
    toMine: name => ({name}),
    theirs: {color: '#123456'},
    name: 'tag',
  },
  'a curfew': {
    ...fence('Nights', curfewId => screen('CurfewScreen', {vehicleId, curfewId})),
    write: into('Curfew Name'),
    toMine: name => ({name}),
    name: 'Curfew',
  },
  'a geo-zone': {
    ...fence('Home', geoZoneId => screen('GeoZoneScreen', {vehicleId, geoZoneId})),
    write: into('Enter name'),
    toMine: name => ({name}),
    name: 'Geo-Zone',
  },
  'a recipient': {
    form: screen('IncidentDetectionContactEditScreen', {contactId: dana}),
    find: ({contacts}) => contacts.get(dana),
    remove: ({contacts}) => contacts.delete(dana),
    write: into('Recipient Name'),
    toMine: name => ({name}),
    theirs: {phoneNumber: '+13125550199'},
    name: 'contact',
  },
  'the role of a user': {
    form: screen('ShareVehicleUserScreen', {vehicleId: family, userId: personId('lena')}),
    isPushed: true,
    find: data => rolesOfLena(data).find(role => role.vehicleId === family),
    remove: data => rolesOfLena(data).splice(0),
    write: text => press(text === 'One' ? 'View Only' : 'Full Access'),
    toMine: () => ({role: 'viewer'}),
    theirs: {},
    name: 'user',
  },
  'speed bands': {
    form: screen('SpeedBandsScreen', {vehicleId: family}),
    find: data => bandsOf(data, personId('morgan'), family),
    remove: data => {
      data.vehicles.delete(family)
      data.speedBands.delete(bandsOf(data, personId('morgan'), family)!._id)
    },
    write: () => press('Add New Band'),
    toMine: () => ({bands: [{speed: 0, color: '#ff9001'}]}),
    theirs: {},
    name: 'speed bands',
  },
  'the details of a vehicle': {
    form: screen('EditVehicleDetailsScreen', {vehicleId: classic}),
    find: ({vehicles}) => vehicles.get(classic),
    remove: ({vehicles}) => vehicles.delete(classic),
    write: into('Not Provided'),
    toMine: nickName => ({nickName}),
    theirs: {licensePlate: {number: 'RAINY'}},
    name: 'vehicle',
  },
}

let app: Awaited<ReturnType<typeof startSignedIn>>

beforeAll(async () => {
  // The service answers whenever it likes, and a picker's colours are drawn from shared values.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false})
  jest.spyOn(console, 'warn').mockReturnValue()
  registerNavigationComponents(...topBarComponentChain)(NavigationComponentRegistry)
  registerNavigationComponents(...screenChain)({
    [DEFAULT_COMPONENT_ID]: () => () => null,
    CareEventCompleteScreen: () => CareEventCompleteScreen,
    CareEventDismissScreen: () => CareEventDismissScreen,
    CareEventEditScreen: () => CareEventEditScreen,
    CurfewScreen: () => CurfewScreen,
    EditInsuranceScreen: () => EditInsuranceScreen,
    EditRenewalScreen: () => EditRenewalScreen,
    EditVehicleDetailsScreen: () => EditVehicleDetailsScreen,
    GeoZoneScreen: () => GeoZoneScreen,
    IncidentDetectionContactEditScreen: () => IncidentDetectionContactEditScreen,
    ShareVehicleUserScreen: () => ShareVehicleUserScreen,
    SpeedBandsScreen: () => SpeedBandsScreen,
    TripTagEditScreen: () => TripTagEditScreen,
  })
  app = await startSignedIn()
  app.dispatch(setAppInstanceId('now'))
})
afterAll(() => app.simulator.close())

test.each(Object.entries(editors))('%s: what others do to it meanwhile', async (_, editor) => {
  const {data} = app.simulator.service
  const open = () =>
    act(() =>
      editor.isPushed
        ? ForwardNavigation.push(DEFAULT_COMPONENT_ID, editor.form)
        : ForwardNavigation.showModal({stack: {children: [editor.form]}}),
    )
  const save = () => press(editor.save ?? 'Save')
  const closed = () =>
    waitFor(() => {
      const {modals, root} = hostState().tree
      expect([modals.length, root!.screens.length]).toEqual([0, 1])
    })
  const told = () =>
    waitFor(() => {
      const slices = Object.values(app.state())
      expect(slices.flatMap(slice => ('loading' in slice ? slice.loading : []))).toEqual([])
    })
  const left = async () => {
    await page.findByText(new RegExp(`${editor.name} no longer exist`))
    await press('OK')
    await closed()
  }
  render(<HostedScreens />)
  await act(() => screenHost.setRoot({stack: {children: [screen(DEFAULT_COMPONENT_ID)]}}))

  // The phone's copy is out of date, and the service answers slowly.
  Object.assign(editor.find(data)!, editor.theirs)
  await app.control('rule', {method: 'GET', path: '*', delay: 300, times: 2})
  await open()
  await editor.write('One')
  await save()
  await closed()
  expect(editor.find(data)).toMatchObject({...editor.theirs, ...editor.toMine('One')})

  await open()
  await editor.write('Two')
  await told()
  editor.remove(data)
  await save()
  await left()
  expect(editor.find(data)).toBeUndefined()

  await open()
  await left()
})
