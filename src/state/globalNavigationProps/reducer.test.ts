import type {Action} from '../requests/actions'
import {reconstructed} from '../router/actions'
import * as actions from './actions'
import {nextAppInstanceId} from './appInstanceId'
import {globalNavigationPropsReducer as reduce} from './reducer'

const shown = {car: {vehicleId: 'V1', time: 'S'}, title: {vehicleId: 'V1'}}

/** Two trees with the same screens; the second is current. */
const trees = [
  actions.setAppInstanceId('old'),
  actions.shallowMergeGlobalNavigationProps('old', shown),
  actions.setAppInstanceId('new'),
  actions.shallowMergeGlobalNavigationProps('new', shown),
].reduce<ReturnType<typeof reduce> | undefined>(reduce, undefined)!

test.each<[string, Action, object]>([
  [
    'set replaces a record',
    actions.setRecord('new', 'car', {time: 'T'}),
    {...shown, car: {time: 'T'}},
  ],
  [
    'update merges into a record',
    actions.updateRecord('new', 'car', {vehicleId: 'V2'}),
    {...shown, car: {vehicleId: 'V2', time: 'S'}},
  ],
  [
    'update creates a record',
    actions.updateRecord('new', 'trip', {tripId: 'T1'}),
    {...shown, trip: {tripId: 'T1'}},
  ],
  [
    'one prop is set in every record',
    actions.setPropGlobally('new', 'vehicleId', 'V2'),
    {car: {vehicleId: 'V2', time: 'S'}, title: {vehicleId: 'V2'}},
  ],
  [
    'all records but the named ones are emptied',
    actions.clearPropsGlobally('new', {omittedComponents: ['title']}),
    {...shown, car: {}},
  ],
  ['clear empties a record', actions.clearProps('new', 'car'), {...shown, car: {}}],
  ['dissoc removes a record', actions.dissocProps('new', 'car'), {title: shown.title}],
  [
    'a merge replaces whole records',
    actions.shallowMergeGlobalNavigationProps('new', {car: {tripId: 'T1'}, title: undefined}),
    {car: {tripId: 'T1'}, title: undefined},
  ],
  [
    'a screen learns that it starts covered',
    actions.setInitialIsScreenFocusedData('new', 'car', {isScreenFocused: false, shownModal: 'M'}),
    {
      ...shown,
      car: {...shown.car, initialIsScreenFocusedData: {isScreenFocused: false, shownModal: 'M'}},
    },
  ],
  ['a tree that is built again starts empty', actions.setAppInstanceId('new'), {}],
])('%s, and the other tree keeps its own', (_, action, table) => {
  expect(reduce(trees, action)).toStrictEqual({
    data: {old: shown, new: table},
    appInstanceId: 'new',
  })
})

test('once the new tree is there the old one is forgotten, and changes by its screens are ignored', () => {
  const state = reduce(trees, reconstructed())
  expect(state).toStrictEqual({data: {new: shown}, appInstanceId: 'new'})
  expect(reduce(state, actions.setRecord('old', 'car', {}))).toBe(state)
  expect(reduce(state, actions.updateRecord('old', 'car', {}))).toBe(state)
})

test('every tree gets an id of its own, later than the one before', () => {
  const moment = Date.parse('2024-03-05T14:07:09.123Z')
  const first = nextAppInstanceId(null, moment)
  const second = nextAppInstanceId(first, moment)
  const afterClockWasSetBack = nextAppInstanceId(second, moment - 60_000)
  expect([first, second, afterClockWasSetBack, nextAppInstanceId(second, moment + 500)]).toEqual([
    '2024-03-05T14:07:09.123Z',
    '2024-03-05T14:07:09.124Z',
    '2024-03-05T14:07:09.125Z',
    '2024-03-05T14:07:09.623Z',
  ])
})
