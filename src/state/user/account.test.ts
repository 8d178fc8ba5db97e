import {AccountDocument, toUserAccount} from './account'

const defaults = {
  preferredUnits: 'imperial',
  preferredFuelEconomyUnits: 'mpg',
  tripLegTags: {},
  hasLocalUser: false,
}
const ann = {email: 'ann@example.com', name: 'Ann Lee'}
const other = {email: 'other@example.com', name: 'Other'}

test.each<[string, object, object]>([
  [
    'a password comes before the providers',
    {googleUser: other, localUser: ann},
    {email: ann.email, fullName: 'Ann Lee', hasLocalUser: true},
  ],
  ['a provider stands in', {appleUser: ann}, {email: ann.email, fullName: 'Ann Lee'}],
  ['names are joined', {facebookUser: {name: '', firstName: 'Ann'}}, {fullName: 'Ann '}],
  [
    'what the account itself says wins',
    {localUser: ann, fullName: 'A. Lee', hasLocalUser: false},
    {email: ann.email, fullName: 'A. Lee'},
  ],
])('the email and the name of an account: %s', (_, document, expected) => {
  expect(toUserAccount(AccountDocument(document)!)).toEqual({...defaults, ...expected})
})

test('deleted tags are left out, and the others know their id', () => {
  const tag = {name: 'Work', color: '#ff0000', createdDate: '2024-03-05T14:00:05.000Z'}
  const {tripLegTags} = toUserAccount(
    AccountDocument({tripLegTags: {a1: tag, b2: {...tag, _deleted: true}, c3: null}})!,
  )
  expect(tripLegTags).toEqual({a1: {...tag, id: 'a1'}})
})
