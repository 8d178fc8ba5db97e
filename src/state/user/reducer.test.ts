import {answered} from '../../../test/answered'
import type {Action, RequestConfig} from '../requests/actions'
import {UserAccount} from './account'
import {
  changePreferredUnits,
  createAccount,
  createTag,
  deleteAccount,
  deleteTag,
  updatePhoneNumber,
  updateTag,
} from './actions'
import {userReducer} from './reducer'

const work = {name: 'Work', color: '#ff0000', createdDate: '2024-03-05T14:00:05.000Z'}
const account = UserAccount({
  email: 'ann@example.com',
  phoneNumber: '+1 512 555 0100',
  preferredUnits: 'metric',
  tripLegTags: {a1: {...work, id: 'a1'}},
})!

const keep = (action: Action, data: unknown) =>
  userReducer(
    {data: account, isOutdated: false, loading: [action], errors: [], successes: []},
    answered(action, data),
  )

const add = (path: string, value: unknown) => ({op: 'add', path, value})

test.each<[string, Action<{request: RequestConfig}>, unknown, unknown, object]>([
  [
    'another telephone number',
    updatePhoneNumber({phoneNumber: '+49 30 1'}),
    [add('/phoneNumber', '+49 30 1')],
    {},
    {phoneNumber: '+49 30 1'},
  ],
  [
    'no telephone number',
    updatePhoneNumber({phoneNumber: ''}),
    [{op: 'remove', path: '/phoneNumber'}],
    {},
    {phoneNumber: ''},
  ],
  [
    'one of the units',
    changePreferredUnits({preferredFuelEconomyUnits: 'kml'}),
    [add('/preferredFuelEconomyUnits', 'kml')],
    {},
    {preferredUnits: 'metric', preferredFuelEconomyUnits: 'kml'},
  ],
  [
    'a new tag',
    createTag({name: 'Work', color: '#ff0000'}),
    {name: 'Work', color: '#ff0000', createdDate: expect.stringMatching(/Z$/)},
    {b2: work},
    {tripLegTags: {a1: {...work, id: 'a1'}, b2: {...work, id: 'b2'}}},
  ],
  [
    'a renamed tag',
    updateTag({id: 'a1', name: 'Job', color: '#00ff00'}),
    [add('/name', 'Job'), add('/color', '#00ff00')],
    {...work, name: 'Job', color: '#00ff00'},
    {tripLegTags: {a1: {...work, id: 'a1', name: 'Job', color: '#00ff00'}}},
  ],
  ['a deleted tag', deleteTag({id: 'a1'}), undefined, {}, {tripLegTags: {}}],
  // The account stays on the screens until the sign-out that follows.
  ['a deleted account', deleteAccount(), undefined, {}, {}],
])('%s is sent, and kept once the service has it', (_, action, body, content, changes) => {
  expect(action.payload!.request.data).toEqual(body)
  expect(keep(action, content).data).toEqual({...account, ...changes})
})

test('a registration sends no empty fields', () => {
  const localUser = {firstName: 'Ann', lastName: '', email: 'ann@example.com', password: 'secret'}
  const {payload} = createAccount({...localUser, phoneNumber: '', locale: 'en-us'})
  expect(payload!.request.data).toEqual({localUser, locale: 'en-us'})
})
